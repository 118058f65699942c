import { useRef, useState } from 'react'
import { View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ProductListVisibility, UserProductList } from '@/api/records/userList'
import { Button } from '@/components/buttons/Button'
import { styles, useFormFocus } from '@/components/forms/forms'
import { getSaveButtonVariantAndText } from '@/components/forms/submitting'
import { Selectbox, type SelectboxOption } from '@/components/inputs/Selectbox'
import { PageContainer } from '@/components/page/PageContainer'
import { useLeaving } from '@/components/page/useLeaving'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import type { ScreenProps } from '@/navigation/routes'
import { addProductToList, changeListVisibility, rereadProductLists, useUserProductListsData } from './productLists'
import { getProductListVisibility, orderVisibilityItems } from './productListVisibility'

/** Stands for the list of a customer who has none. */
const EMPTY_ITEM_STRING = '_emptyItem'

/** Puts a product into one of the customer's lists. */
export const ProductAddToUserListPage = ({ route, navigation }: ScreenProps<'RootProductAddToUserList'>) => {
  const { productId } = route.params
  const lists = useUserProductListsData()
  const leave = useLeaving()
  const idsWithProduct = useRef(new Set<string>())

  const add = async (listId: string, visibility?: ProductListVisibility) => {
    // When only the visibility was refused, saving once more must not add the product once more.
    if (!idsWithProduct.current.has(listId)) {
      const added = await addProductToList(listId, productId)
      if (added.status === PromiseStatus.FAIL) return added
      idsWithProduct.current.add(listId)
    }
    return changeListVisibility(listId, visibility)
  }

  const save = async (listId: string, visibility?: ProductListVisibility) => {
    const result = await add(listId, visibility)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      void rereadProductLists(listId)
      return
    }
    await rereadProductLists(listId)
    leave()
    Popup.show('Zboží bylo přidáno do seznamu')
  }

  return (
    <PageContainer swr={lists} isForCustomers fullscreen padding>
      <AddToProductsList
        lists={getRecords(lists.data?.items)}
        onSubmitAdding={save}
        onCreatePress={() => navigation.replace('RootProductCreateUserList', { productId })}
      />
    </PageContainer>
  )
}

const createListFieldItems = (lists: UserProductList[]): Record<string, SelectboxOption> =>
  lists.length > 0
    ? Object.fromEntries(lists.map(({ id, title }) => [id, { label: title }]))
    : { [EMPTY_ITEM_STRING]: { label: 'Nemáte žádný existující seznam' } }

type AddToProductsListProps = {
  lists: UserProductList[]
  onSubmitAdding: (listId: string, visibility?: ProductListVisibility) => Promise<void>
  onCreatePress: () => void
}

/** Only what the customer has chosen is kept here: the rest is as the lists are now. */
const AddToProductsList = ({ lists, onSubmitAdding, onCreatePress }: AddToProductsListProps) => {
  const [choice, setChoice] = useState<{ listId?: string; visibility?: ProductListVisibility }>({})
  const [isListMissing, setIsListMissing] = useState(false)
  const { onFocusChange, checkIsFocused } = useFormFocus<'LIST' | 'PRIVACY'>()
  const list = lists.find(({ id }) => id === choice.listId) ?? lists[0]
  // A visibility that was chosen for one list must not apply to another: it could make it public.
  const visibility = list?.id === choice.listId ? choice.visibility : undefined
  const { run: save, isRunning } = useSingleRun(async () => {
    setIsListMissing(!list)
    await (list && onSubmitAdding(list.id, visibility))
  })
  const [variant, text] = getSaveButtonVariantAndText(false, isRunning)

  return (
    <>
      <Selectbox
        label="Vyberte seznam"
        items={createListFieldItems(lists)}
        value={list?.id}
        onValueChange={(id) => setChoice({ listId: id })}
        disabled={!list}
        errorText={isListMissing && !list ? 'Je nutné vytvořit nový seznam' : undefined}
        focused={checkIsFocused('LIST')}
        onFocused={onFocusChange('LIST')}
      />
      <Selectbox
        label="Nastavení soukromí"
        items={orderVisibilityItems(getProductListVisibility(lists[0]?.visibility))}
        value={visibility ?? getProductListVisibility(list?.visibility)}
        onValueChange={(value) => setChoice({ listId: list?.id, visibility: getProductListVisibility(value) })}
        focused={checkIsFocused('PRIVACY')}
        onFocused={onFocusChange('PRIVACY')}
      />
      <View style={styles.spacer} />
      <Button status="OUTLINED" onPress={onCreatePress} style={styles.button}>
        Vytvořit nový seznam
      </Button>
      <Button variant={variant} onPress={save} style={styles.button}>
        {text}
      </Button>
    </>
  )
}
