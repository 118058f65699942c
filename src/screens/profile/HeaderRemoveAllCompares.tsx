import { useModal } from '@/components/notices/Modal'
import { useCompareDataCount, useCompareRemoveAllProducts } from '@/shop/comparison/comparison'
import { ConfirmAction } from '@/shop/header/ConfirmAction'

export const HeaderRemoveAllCompares = () => {
  const dialog = useModal()
  const { removeAll, variant } = useCompareRemoveAllProducts()

  return (
    <ConfirmAction
      dialog={dialog}
      title="Vymazat vše z porovnání"
      question="Opravdu chcete vymazat vše z porovnání?"
      confirmText="Potvrdit"
      variant={variant}
      onConfirm={removeAll}
      isIconShown={Boolean(useCompareDataCount())}
    />
  )
}
