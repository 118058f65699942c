import { zodResolver } from '@hookform/resolvers/zod'
import { useRef } from 'react'
import { useForm } from 'react-hook-form'
import { View } from 'react-native'
import { z } from 'zod'
import { getRecords } from '@/api/getRecords'
import type { ProductListVisibility, UserProductList } from '@/api/records/userList'
import { Button } from '@/components/buttons/Button'
import { FormSelect, useFormFields } from '@/components/forms/formFields'
import { styles } from '@/components/forms/forms'
import { getSaveButtonVariantAndText } from '@/components/forms/submitting'
import type { SelectboxOption } from '@/components/inputs/Selectbox'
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

const ValidationSchema = z.object({
  LIST: z.string().refine((id) => id !== EMPTY_ITEM_STRING, 'Je nutné vytvořit nový seznam'),
  PRIVACY: z.custom<ProductListVisibility>(),
})

/** Puts a product into one of the customer's lists. */
export const ProductAddToUserListPage = ({ route, navigation }: ScreenProps<'RootProductAddToUserList'>) => {
  const { productId } = route.params
  const lists = useUserProductListsData()
  const leave = useLeaving()
  const idsWithProduct = useRef(new Set<string>())

  const add = async (list: UserProductList, visibility: ProductListVisibility) => {
    // When only the visibility was refused, saving once more must not add the product once more.
    if (!idsWithProduct.current.has(list.id)) {
      const added = await addProductToList(list.id, productId)
      if (added.status === PromiseStatus.FAIL) return added
      idsWithProduct.current.add(list.id)
    }
    return changeListVisibility(list, visibility)
  }

  const save = async (list: UserProductList, visibility: ProductListVisibility) => {
    const result = await add(list, visibility)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      void rereadProductLists(list.id)
      return
    }
    await rereadProductLists(list.id)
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

const prepareInitialValues = ([first]: UserProductList[]) => ({
  LIST: first?.id ?? EMPTY_ITEM_STRING,
  PRIVACY: getProductListVisibility(first?.visibility),
})

type AddToProductsListProps = {
  lists: UserProductList[]
  onSubmitAdding: (list: UserProductList, visibility: ProductListVisibility) => Promise<void>
  onCreatePress: () => void
}

const AddToProductsList = ({ lists, onSubmitAdding, onCreatePress }: AddToProductsListProps) => {
  const defaultValues = prepareInitialValues(lists)
  const form = useForm({ defaultValues, resolver: zodResolver(ValidationSchema) })
  const fields = useFormFields(form)
  // Once the chosen list is gone, the field shows the first one.
  const findList = (id: string) => lists.find((list) => list.id === id) ?? lists[0]
  const { run: save, isRunning } = useSingleRun(
    form.handleSubmit(async ({ LIST, PRIVACY }) => {
      const list = findList(LIST)
      await (list && onSubmitAdding(list, PRIVACY))
    }),
  )
  const [variant, text] = getSaveButtonVariantAndText(false, isRunning)

  return (
    <>
      <FormSelect
        fields={fields}
        name="LIST"
        label="Vyberte seznam"
        items={createListFieldItems(lists)}
        disabled={lists.length === 0}
        onChoice={(id) => form.setValue('PRIVACY', getProductListVisibility(findList(id)?.visibility))}
      />
      <FormSelect
        fields={fields}
        name="PRIVACY"
        label="Nastavení soukromí"
        items={orderVisibilityItems(defaultValues.PRIVACY)}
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
