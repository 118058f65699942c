import { useState } from 'react'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Modal } from '@/components/notices/Modal'

export enum ItemVariant {
  BASKET = 'BASKET',
  COMPARE = 'COMPARE',
}

const SOURCES = [
  { id: ItemVariant.BASKET, title: 'Košíku' },
  { id: ItemVariant.COMPARE, title: 'Porovnání' },
]

type AddProductsToProps = {
  isVisible: boolean
  close: () => void
  addToList: (source: ItemVariant) => Promise<unknown>
}

/** Asks where the products come from that are to be put into a list. */
export const AddProductsTo = ({ isVisible, close, addToList }: AddProductsToProps) => {
  const [source, setSource] = useState(ItemVariant.BASKET)
  const [variant, setVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)

  const add = () => {
    setVariant(ButtonVariant.LOADING)
    addToList(source).then(
      () => setVariant(ButtonVariant.SUCCESS),
      () => setVariant(ButtonVariant.NORMAL),
    )
  }

  return (
    <Modal isVisible={isVisible} close={close} title="Přidání zboží z">
      <SelectBoxItem items={SOURCES} selectedId={source} onChange={(id) => setSource(id as ItemVariant)} />
      <Button variant={variant} onPress={add}>
        Přidat
      </Button>
    </Modal>
  )
}
