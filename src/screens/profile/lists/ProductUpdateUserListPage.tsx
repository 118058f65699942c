import { useState } from 'react'
import { getRecords } from '@/api/getRecords'
import type { SendResult } from '@/api/trySending'
import { Button } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { Template } from '@/components/page/Template'
import { useLeaving } from '@/components/page/useLeaving'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import type { ScreenProps } from '@/navigation/routes'
import { ProductListForm } from './ProductListForm'
import {
  deleteUserProductList,
  modifyUserProductList,
  rereadProductLists,
  useUserProductListsData,
} from './productLists'
import type { ProductListValues } from './productListValues'
import { getProductListVisibility } from './productListVisibility'

/** What was changed is read again, what was not is told. */
const finish = async (result: SendResult, changedId?: string) => {
  if (result.status === PromiseStatus.FAIL) {
    Popup.show(result.error)
    return false
  }
  await rereadProductLists(changedId)
  return true
}

export const ProductUpdateUserListPage = ({ route, navigation }: ScreenProps<'RootProductUpdateUserList'>) => {
  const { productListId, productListTitle, productListCommentary, productListVisibility } = route.params
  const [isSaved, setIsSaved] = useState(false)
  // The page below goes on passing what the list was called when it was opened.
  const known = getRecords(useUserProductListsData().data?.items).find(({ id }) => id === productListId)
  const leave = useLeaving()

  const save = async (values: ProductListValues) => {
    if (await finish(await modifyUserProductList(productListId, values), productListId)) {
      setIsSaved(true)
      await waitBeforeSuccessCallback(true)
      leave()
    }
  }

  const { run: deleteList } = useSingleRun(async () => {
    await finish(await deleteUserProductList(productListId))
    // A customer who went on meanwhile must not lose the page he has opened.
    if (navigation.isFocused()) {
      navigation.navigate('RootTabNavigator', { screen: 'UserTab', params: { screen: 'UserProductLists' } })
    }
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
