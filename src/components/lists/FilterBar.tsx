import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Button } from '../buttons/Button'
import { Pressable } from '../buttons/Pressable'
import { IconFilter } from '../icons/icons'
import { SelectBoxItem } from '../inputs/SelectBoxItem'
import { Modal } from '../notices/Modal'
import { Typography } from '../texts/Typography'

type FilterBarProps = {
  /** Stands in the test identifiers. */
  name?: string
  countText?: string
  /** The chosen filter. */
  title: string
  onPress: () => void
}

/** Stands over a list: how much there is of it, and which part of it is shown. */
export const FilterBar = ({ name = '', countText, title, onPress }: FilterBarProps) => {
  const themeColors = useColors()
  return (
    <View style={[styles.bar, { borderColor: themeColors['background-secondary'] }]}>
      <Typography caption role="status" style={styles.count}>
        {countText}
      </Typography>
      <Pressable
        role="button"
        aria-label={`Zobrazit: ${title}`}
        onPress={onPress}
        style={styles.choice}
        testID={`testID${name}Filter`}
      >
        <IconFilter size={13} color={themeColors['icon-primary']} />
        <Typography caption semibold testID={`testID${name}SelectedFilter`}>
          {title}
        </Typography>
      </Pressable>
    </View>
  )
}

type FilterDialogProps<Id extends string> = Pick<FilterBarProps, 'name'> & {
  isVisible: boolean
  close: () => void
  filters: readonly { id: Id; title: string }[]
  selectedId: Id
  onSelect: (id: Id) => void
}

/** Marks a filter first; it is applied when the dialog has gone, since a phone shows no new page under a closing one. */
export const FilterDialog = <Id extends string>({
  name = '',
  isVisible,
  close,
  filters,
  selectedId,
  onSelect,
}: FilterDialogProps<Id>) => {
  const [markedId, setMarkedId] = useState(selectedId)

  const closeWithoutChange = () => {
    setMarkedId(selectedId)
    close()
  }
  const applyChange = () => {
    if (markedId !== selectedId) onSelect(markedId)
  }

  return (
    <Modal isVisible={isVisible} close={closeWithoutChange} onDismiss={applyChange} title="Zobrazit">
      <SelectBoxItem
        items={[...filters]}
        selectedId={markedId}
        onChange={(id) => setMarkedId(id as Id)}
        testID={`testID${name}FilterSelectBox`}
      />
      <Button onPress={close} testID={`testID${name}ConfirmFilter`}>
        Potvrdit
      </Button>
    </Modal>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingLeft: sizes.screenHorizontalPadding,
    borderBottomWidth: 1,
  },
  count: { flexShrink: 1 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap8,
    minHeight: 44,
    paddingHorizontal: sizes.screenHorizontalPadding,
  },
})
