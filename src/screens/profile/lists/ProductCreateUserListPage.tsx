import { Template } from '@/components/page/Template'
import { useLeaving } from '@/components/page/useLeaving'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import type { ScreenProps } from '@/navigation/routes'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { ProductListForm } from './ProductListForm'
import { addProductToList, createProductList, rereadProductLists } from './productLists'
import { InitialUserListValues, type ProductListValues } from './productListValues'

/** Tells the customer what failed. True if the list was created, even without the product. */
const createWithProduct = async (values: ProductListValues, productId?: string) => {
  const created = await createProductList(values)
  if (created.status === PromiseStatus.FAIL) {
    Popup.show(created.error)
    return false
  }
  const listId = created.answer?.id
  const added = listId && productId ? await addProductToList(listId, productId) : undefined
  if (productId && added?.status !== PromiseStatus.SUCCESS) {
    Popup.show(added?.error ?? POPUP.addToListError)
  }
  return true
}

/** Creates a product list and puts the product into it that the customer came with. */
export const ProductCreateUserListPage = ({ route }: ScreenProps<'RootProductCreateUserList'>) => {
  const leave = useLeaving()

  const save = async (values: ProductListValues) => {
    // Leaves the page as soon as the list exists: saving again would create a second one.
    if (await createWithProduct(values, route.params?.productId)) {
      dismissKeyboard()
      await rereadProductLists()
      leave()
      Popup.show('Seznam produktů byl vytvořen.')
    }
  }

  return (
    <Template fullscreen padding>
      <ProductListForm start={{ empty: InitialUserListValues }} onSubmit={save} />
    </Template>
  )
}
