import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { CheckBox } from '@/components/inputs/CheckBox'
import { Typography } from '@/components/texts/Typography'
import { addOrRemove } from '@/core/lists'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type MultiSelectProps = {
  items: { id: string; title: string; Icon?: ComponentType<{ size?: number }> }[]
  selectedIds: string[]
  /** Is given the ids in the order in which they were chosen. */
  onItemsSelected: (ids: string[]) => void
}

/** Rows of which any number can be chosen. They are laid out by their parent. */
export const MultiSelect = ({ items, selectedIds, onItemsSelected }: MultiSelectProps) => {
  const borderColor = useColors()['border-pickupPointsCard']

  return items.map(({ id, title, Icon }) => {
    const isSelected = selectedIds.includes(id)
    const press = () => onItemsSelected(addOrRemove(selectedIds, id))
    return (
      <Pressable
        key={id}
        role="checkbox"
        aria-checked={isSelected}
        {...choiceKeys(press)}
        onPress={press}
        style={[styles.row, { borderColor }]}
      >
        <CheckBox checked={isSelected} />
        {Icon && (
          <View style={styles.icon}>
            <Icon size={20} />
          </View>
        )}
        <Typography semibold size={15}>
          {title}
        </Typography>
      </Pressable>
    )
  })
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 12, borderBottomWidth: 1 },
  icon: { marginHorizontal: gap.gap12 },
})
