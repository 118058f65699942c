import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Button } from '../buttons/Button'
import { Pressable } from '../buttons/Pressable'
import { IconFilter } from '../icons/icons'
import { SelectBoxItem } from '../inputs/SelectBoxItem'
import { Modal, useModal } from '../notices/Modal'
import { Typography } from '../texts/Typography'

type HeaderFilterProps<Id extends string> = {
  /** Stands in the test identifiers. */
  name?: string
  countText?: string
  /** In the order offered. */
  filters: readonly { id: Id; title: string }[]
  selectedFilter: Id
  /** Called each time the dialog has closed, changed or not: a phone shows no new page under a closing dialog. */
  setSelectedFilter: (id: Id) => void
}

/**
 * The line above a list: the number of records, and the chosen filter. In its dialog a filter is only marked until the
 * customer confirms it.
 */
export const HeaderFilter = <Id extends string>({
  name = '',
  countText,
  filters,
  selectedFilter,
  setSelectedFilter,
}: HeaderFilterProps<Id>) => {
  const themeColors = useColors()
  const dialog = useModal()
  const [markedFilter, setMarkedFilter] = useState(selectedFilter)
  const title = filters.find(({ id }) => id === selectedFilter)?.title

  const closeWithoutChange = () => {
    setMarkedFilter(selectedFilter)
    dialog.close()
  }

  return (
    <View style={[styles.bar, { borderColor: themeColors['background-secondary'] }]}>
      <Typography caption role="status" style={styles.count}>
        {countText}
      </Typography>
      <Pressable
        role="button"
        aria-label={`Zobrazit: ${title}`}
        onPress={dialog.open}
        style={styles.choice}
        testID={`testID${name}Filter`}
      >
        <IconFilter size={13} color={themeColors['icon-primary']} />
        <Typography caption semibold testID={`testID${name}SelectedFilter`}>
          {title}
        </Typography>
      </Pressable>
      <Modal
        isVisible={dialog.isVisible}
        close={closeWithoutChange}
        onDismiss={() => setSelectedFilter(markedFilter)}
        title="Zobrazit"
      >
        <SelectBoxItem
          items={[...filters]}
          selectedId={markedFilter}
          onChange={(id) => setMarkedFilter(id as Id)}
          testID={`testID${name}FilterSelectBox`}
        />
        <Button onPress={dialog.close} testID={`testID${name}ConfirmFilter`}>
          Potvrdit
        </Button>
      </Modal>
    </View>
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
