import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { CheckBox } from '@/components/CheckBox'
import { Modal } from '@/components/Modal'
import { Typography } from '@/components/Typography'
import { choiceKeys } from '@/platform/choiceKeys'
import { useCategorySetSortId, useCategorySort } from '@/state/categoryHooks'
import { getAllCategorySorts } from '@/state/categorySorts'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type SortsProps = { isVisible: boolean; onClose: () => void; onSortChange: () => void }

/** The choice of the order counts only once it is confirmed. */
export const Sorts = ({ isVisible, onClose, onSortChange }: SortsProps) => {
  const borderColor = useColors()['border-tertiary']
  const { id: currentId } = useCategorySort()
  const setSortId = useCategorySetSortId()
  const [chosenId, setChosenId] = useState(currentId)

  const leave = () => {
    setChosenId(currentId)
    onClose()
  }

  const confirm = () => {
    const chosen = getAllCategorySorts().find(({ id }) => id === chosenId)
    if (chosen && chosenId !== currentId) {
      onSortChange()
      setSortId(chosen.id)
    }
    onClose()
  }

  return (
    <Modal isVisible={isVisible} close={leave} title="Řazení">
      <View role="radiogroup" aria-label="Řazení">
        {getAllCategorySorts().map(({ id, text }, index) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === chosenId}
            {...choiceKeys(() => setChosenId(id))}
            onPress={() => setChosenId(id)}
            style={[styles.row, { borderColor }, index > 0 && styles.line]}
          >
            <CheckBox isRadio checked={id === chosenId} />
            <Typography>{text}</Typography>
          </Pressable>
        ))}
      </View>
      <Button onPress={confirm} style={styles.confirm}>
        Potvrdit
      </Button>
    </Modal>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: gap.gap12 },
  confirm: { marginTop: gap.gap12 },
  line: { borderTopWidth: 1 },
})
