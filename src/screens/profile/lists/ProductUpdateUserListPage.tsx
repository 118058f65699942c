import { useState } from 'react'
import { getRecords } from '@/api/getRecords'
import { Button } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { Template } from '@/components/page/Template'
import { Popup } from '@/core/Popup'
import type { ActionResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import type { ScreenProps } from '@/navigation/routes'
import { useDeleteUserProductList, useModifyUserProductList } from '@/state/customer/productListHooks'
import { ProductListForm } from './ProductListForm'
import type { ProductListValues } from './productListForm'
import { rereadProductLists, useUserProductListData, useUserProductListsData } from './productLists'
import { getProductListVisibility } from './productListVisibility'

/** Either way the customer goes on from here: what was changed is read again, what was not is told. */
const finish = async (result: ActionResult) => {
  if (result.ok) {
    await rereadProductLists()
  } else {
    Popup.show(result.error ?? '')
  }
}

export const ProductUpdateUserListPage = ({ route, navigation }: ScreenProps<'RootProductUpdateUserList'>) => {
  const { productListId, productListTitle, productListCommentary, productListVisibility } = route.params
  const { data } = useUserProductListData(productListId)
  const modify = useModifyUserProductList()
  const remove = useDeleteUserProductList()
  const [isSaved, setIsSaved] = useState(false)
  // The page below goes on passing what the list was called when it was opened.
  const known = getRecords(useUserProductListsData().data?.items).find(({ id }) => id === productListId)

  const save = async (values: ProductListValues) => {
    const products = data?.items?.map(({ product, commentary, quantity }) => ({
      productId: product.id,
      commentary,
      quantity,
    }))
    const result = await modify(productListId, values, products)
    await finish(result)
    if (result.ok) {
      setIsSaved(true)
      await waitBeforeSuccessCallback(true)
      if (navigation.isFocused()) {
        navigation.goBack()
      }
    }
  }

  const { run: deleteList } = useSingleRun(async () => {
    await finish(await remove(productListId))
    navigation.navigate('RootTabNavigator', { screen: 'UserTab', params: { screen: 'UserProductLists' } })
  })

  return (
    <Template fullscreen padding>
      <ProductListForm
        initialValues={{
          title: known ? known.title : productListTitle,
          commentary: (known ? known.commentary : productListCommentary) ?? '',
          visibility: getProductListVisibility(known ? known.visibility : productListVisibility),
        }}
        isSaved={isSaved}
        onSubmit={save}
      >
        <Button status="OUTLINED" onPress={deleteList}>
          Odstranit seznam
        </Button>
      </ProductListForm>
    </Template>
  )
}
