import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { reread } from '@/api/reread'
import { Button } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/forms/submitting'
import { Template } from '@/components/page/Template'
import { useLeaving } from '@/components/page/useLeaving'
import { Popup } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import type { ScreenProps } from '@/navigation/routes'
import { ProductListForm } from './ProductListForm'
import { deleteUserProductList, modifyUserProductList, useProductList } from './productLists'
import type { ProductListValues } from './productListValues'
import { getProductListVisibility } from './productListVisibility'

/** Read again in any case: without an answer only the lists tell what has become of the change. */
const finish = async (result: StatusResult) => {
  if (result.status === PromiseStatus.FAIL) {
    Popup.show(result.error)
  }
  await reread(CACHED_API.USER_PRODUCT_LISTS)
  return result.status === PromiseStatus.SUCCESS
}

export const ProductUpdateUserListPage = ({ route, navigation }: ScreenProps<'RootProductUpdateUserList'>) => {
  const { productListId, productListTitle, productListCommentary, productListVisibility } = route.params
  const [isSaved, setIsSaved] = useState(false)
  // The page below passes the list as it was when that page was opened. It may have changed since.
  const known = useProductList(productListId)
  const leave = useLeaving()

  const save = async (_: ProductListValues, changes: Partial<ProductListValues>) => {
    if (await finish(await modifyUserProductList(productListId, changes))) {
      setIsSaved(true)
      await waitBeforeSuccessCallback(true)
      leave()
    }
  }

  const { run: deleteList } = useSingleRun(async () => {
    await finish(await deleteUserProductList(productListId))
    // A customer who went on meanwhile must not lose the page he has opened.
    if (navigation.isFocused()) {
      navigation.navigate('UserProductLists')
    }
  })

  return (
    <Template fullscreen padding>
      <ProductListForm
        listId={productListId}
        start={{
          saved: {
            title: known ? known.title : productListTitle,
            commentary: (known ? known.commentary : productListCommentary) ?? '',
            visibility: getProductListVisibility(known ? known.visibility : productListVisibility),
          },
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
