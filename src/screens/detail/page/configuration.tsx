import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { type ReactNode, useState } from 'react'
import { getRecords } from '@/api/getRecords'
import type { ConfigurationGroup, ConfigurationOption, ProductDetailProduct } from '@/api/records/productDetail'
import { createCtx } from '@/core/createCtx'
import type { RootStackParamList } from '@/navigation/routes'
import { useCheckVanillaProductInfo } from '@/shop/cart/configuredSet'
import { shareTickedServices } from '@/shop/cart/sellingOptions'
import { useCartInBackground } from '@/shop/cart/useCart'
import { type ChosenVanillaItem, chooseVanillaItem, findItems, getPreselectedItems } from './vanillaItems'

type RequestConfiguration = {
  /** An option that is built to order has been chosen: the page turns into an inquiry. */
  isRequested: boolean
  configurationList: ConfigurationGroup[] | null
  /** Takes the chosen option and all groups with that choice marked. */
  onChangeConfiguration: (option: ConfigurationOption, groups: ConfigurationGroup[]) => void
}

const [useRequestConfiguration, RequestProvider] = createCtx<RequestConfiguration>()

export { RequestProvider, useRequestConfiguration }

/** Marks the option in every group that offers it. The group in which it was chosen has it marked already. */
export const selectConfigurationOption = (
  groups: ConfigurationGroup[] | undefined,
  { entityAttributeId, name }: ConfigurationOption,
) =>
  groups?.map((group) => ({
    ...group,
    groupProducts: getRecords(group.groupProducts).map((option) =>
      option.entityAttributeId === entityAttributeId && option.name === name ? { ...option, selected: true } : option,
    ),
  }))

export const RequestConfigurationProvider = ({ productId, children }: { productId: string; children: ReactNode }) => {
  const navigation = useNavigation<StackNavigationProp<RootStackParamList>>()
  const [configurationList, setConfigurationList] = useState<ConfigurationGroup[] | null>(null)

  const onChangeConfiguration: RequestConfiguration['onChangeConfiguration'] = (option, groups) => {
    if (option.displayStyle === 'ON_REQUEST') {
      setConfigurationList(selectConfigurationOption(groups, option) ?? null)
    } else if (option.displayStyle === 'PRODUCT') {
      setConfigurationList(null)
      if (option.stockItemId !== productId) {
        shareTickedServices(productId, option.stockItemId)
        navigation.replace('RootProductDetail', { item: { id: option.stockItemId } })
      }
    }
  }

  return (
    <RequestProvider value={{ isRequested: configurationList !== null, configurationList, onChangeConfiguration }}>
      {children}
    </RequestProvider>
  )
}

type ChosenVanillaItems = {
  /** At most one for each group. */
  chosenVanillaItems: ChosenVanillaItem[]
  /** Whether the customer has chosen a part here. */
  isOwnChoice: boolean
  setChosenVanillaItem: (stockItemId: string, groupId: string) => void
}

const [useChosenVanillaItems, ChosenProvider] = createCtx<ChosenVanillaItems>()

export { ChosenProvider, useChosenVanillaItems }

type ChosenVanillaItemsProviderProps = { product?: ProductDetailProduct; children: ReactNode }

/**
 * The parts chosen for an assembled product: those that its line in the basket lists, else those that it comes with, until
 * the customer changes one.
 */
export const ChosenVanillaItemsProvider = ({ product, children }: ChosenVanillaItemsProviderProps) => {
  const [ownChoices, setOwnChoices] = useState<ChosenVanillaItem[]>([])
  const lines = useCartInBackground()?.items
  const { basketItemIds } = useCheckVanillaProductInfo(product?.id ?? '', [], lines)
  const groups = getRecords(product?.vanillaData?.vanillaGroup)
  const basketItems = findItems(groups, basketItemIds)
  const startingItems = basketItems.length > 0 ? basketItems : getPreselectedItems(groups)
  const chosenVanillaItems = ownChoices.reduce(chooseVanillaItem, startingItems)

  const setChosenVanillaItem = (stockItemId: string, groupId: string) =>
    setOwnChoices((choices) => [...choices, { stockItemId, groupId }])

  return (
    <ChosenProvider value={{ chosenVanillaItems, isOwnChoice: ownChoices.length > 0, setChosenVanillaItem }}>
      {children}
    </ChosenProvider>
  )
}
