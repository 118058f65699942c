import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconDownArrow } from '@/components/icons/icons'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { RoundBadge } from '@/components/notices/badges'
import { Modal, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { CompareGroupOption } from './compareColumns'
import { SURROUNDING_PADDING } from './compareSizes'

type CompareProductsPageHeaderProps = {
  items: Record<number, CompareGroupOption>
  groupId: number
  onValueChange: (groupId: number) => void
}

/** Says which product group is compared, and lets the customer choose another one. */
export const CompareProductsPageHeader = ({ items, groupId, onValueChange }: CompareProductsPageHeaderProps) => {
  const { isVisible, open, close } = useModal()
  const table = useColors()
  const chosen = items[groupId]

  return (
    <View style={styles.header}>
      <Typography header bold role="heading">
        Porovnáváte:
      </Typography>
      {chosen && (
        <Pressable
          role="combobox"
          aria-label={`Porovnáváte: ${chosen.label}, ${chosen.count}`}
          aria-expanded={isVisible}
          {...choiceKeys(open)}
          onPress={open}
          style={[styles.box, { borderColor: table['border-box-secondary'] }]}
        >
          <Typography numberOfLines={1} style={styles.label}>
            {chosen.label}
          </Typography>
          <RoundBadge count={chosen.count} withRelativeStyle />
          <View style={styles.arrow}>
            <IconDownArrow size={20} color={table['icon-primary']} />
          </View>
        </Pressable>
      )}
      <Modal isVisible={isVisible} close={close} title="Porovnání produktů">
        <SelectBoxItem
          focusSelected
          items={Object.entries(items).map(([id, { label, count }]) => ({ id, title: `${label} (${count})` }))}
          selectedId={String(groupId)}
          onChange={(id) => onValueChange(Number(id))}
        />
      </Modal>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: SURROUNDING_PADDING },
  box: {
    height: 52,
    marginVertical: gap.gap12,
    paddingHorizontal: gap.gap16,
    borderWidth: 1,
    borderRadius: 3,
    flexDirection: 'row',
    alignItems: 'center',
  },
  label: { flexShrink: 1, marginRight: gap.gap8 },
  arrow: { marginLeft: 'auto' },
})
