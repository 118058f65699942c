import { StyleSheet, View } from 'react-native'
import { SelectBoxItem, type SelectBoxItemEntry } from '@/components/inputs/SelectBoxItem'
import { GRAY_DOWN_ARROW_ICON, ListItem, type ListItemProps } from '@/components/lists/ListItem'
import { Modal, type ModalControl } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { gap, sizes } from '@/theme/tokens'

type FilterRowProps = Pick<ListItemProps, 'onPress' | 'testID'> & { title: string }

/** Shows the chosen filter over a list and opens the choice. */
export const FilterRow = ({ title, ...row }: FilterRowProps) => (
  <View style={styles.row}>
    <ListItem {...row} bordered withHorizontalPadding withLeftMargin={false} icon={GRAY_DOWN_ARROW_ICON}>
      <Typography>{title}</Typography>
    </ListItem>
  </View>
)

type FilterChoiceProps<Id extends string> = {
  modal: ModalControl
  title: string
  filters: Record<Id, SelectBoxItemEntry>
  selectedId: Id
  onSelect: (id: Id) => void
}

/** The dialog that `FilterRow` opens. A choice applies at once. */
export const FilterChoice = <Id extends string>({
  modal,
  title,
  filters,
  selectedId,
  onSelect,
}: FilterChoiceProps<Id>) => {
  const select = (id: string) => {
    modal.close()
    onSelect(id as Id)
  }
  return (
    <Modal isVisible={modal.isVisible} close={modal.close} title={title}>
      <SelectBoxItem focusSelected items={Object.values(filters)} selectedId={selectedId} onChange={select} />
    </Modal>
  )
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap12 },
})
