import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { CheckBox } from '@/components/inputs/CheckBox'
import { Modal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { useCategorySetSortId, useCategorySort } from '@/state/catalogue/categoryHooks'
import { getAllCategorySorts } from '@/state/catalogue/categorySorts'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type SortsProps = { isVisible: boolean; onClose: () => void }

/** The dialog in which the customer sorts a listing. A choice counts only once it is confirmed. */
export const Sorts = ({ isVisible, onClose }: SortsProps) => {
  const borderColor = useColors()['border-tertiary']
  const { id: currentId } = useCategorySort()
  const setSortId = useCategorySetSortId()
  // Only a choice that is not confirmed yet. The sort itself may be changed in another listing meanwhile.
  const [choice, setChoice] = useState<string>()
  const chosenId = choice ?? currentId

  const leave = () => {
    setChoice(undefined)
    onClose()
  }

  const confirm = () => {
    const chosen = getAllCategorySorts().find(({ id }) => id === chosenId)
    if (chosen && chosenId !== currentId) {
      setSortId(chosen.id)
    }
    leave()
  }

  return (
    <Modal isVisible={isVisible} close={leave} title="Řazení">
      <View role="radiogroup" aria-label="Řazení">
        {getAllCategorySorts().map(({ id, text }, index) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === chosenId}
            {...choiceKeys(() => setChoice(id))}
            onPress={() => setChoice(id)}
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
