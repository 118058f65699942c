import { Template } from '@/components/page/Template'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import type { ScreenProps } from '@/navigation/routes'
import { dismissKeyboard } from '@/platform/drawing/keyboard'
import { ProductListForm } from './ProductListForm'
import { addProductToList, createProductList, rereadProductLists, useUserProductListsData } from './productLists'
import type { ProductListValues } from './productListValues'

type Lists = ReturnType<typeof useUserProductListsData>

const createWithProduct = async (lists: Lists, values: ProductListValues, productId?: string) => {
  const created = await createProductList(lists, values)
  if (created.status === PromiseStatus.FAIL || !productId) {
    return { created, added: created }
  }
  const listId = created.answer?.id
  const added = listId
    ? await addProductToList(listId, productId)
    : { status: PromiseStatus.FAIL as const, error: POPUP.addToListError }
  return { created, added }
}

/** Creates a product list and puts the product into it that the customer came with. */
export const ProductCreateUserListPage = ({ route, navigation }: ScreenProps<'RootProductCreateUserList'>) => {
  const lists = useUserProductListsData()

  const save = async (values: ProductListValues) => {
    const { created, added } = await createWithProduct(lists, values, route.params?.productId)
    if (created.status === PromiseStatus.SUCCESS) {
      dismissKeyboard()
      await rereadProductLists()
      // The list exists, even when the product is not in it: saving once more would create another one.
      if (navigation.isFocused()) {
        navigation.goBack()
      }
    }
    Popup.show(added.status === PromiseStatus.SUCCESS ? 'Seznam produktů byl vytvořen.' : added.error)
  }

  return (
    <Template fullscreen padding>
      <ProductListForm onSubmit={save} />
    </Template>
  )
}
