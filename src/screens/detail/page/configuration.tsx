import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { type ReactNode, useState } from 'react'
import { getRecords } from '@/api/getRecords'
import type { ConfigurationGroup, ConfigurationOption, VanillaData } from '@/api/records/productDetail'
import { createCtx } from '@/core/createCtx'
import type { RootStackParamList } from '@/navigation/routes'
import { type ChosenVanillaItem, chooseVanillaItem, getPreselectedItems } from './vanillaItems'

type RequestConfiguration = {
  /** An option that is built to order has been chosen: the page turns into an inquiry. */
  isRequested: boolean
  configurationList: ConfigurationGroup[] | null
  /** Takes the chosen option and all groups with that choice marked. */
  onChangeConfiguration: (option: ConfigurationOption, groups: ConfigurationGroup[]) => void
}

const [useRequestConfiguration, RequestProvider] = createCtx<RequestConfiguration>()

export { RequestProvider, useRequestConfiguration }

/** Marks the option in every group that offers it. The group in which it was chosen is in order already. */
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
  /** Whether the customer has chosen a part. */
  isOwnChoice: boolean
  setChosenVanillaItem: (stockItemId: string, groupId: string) => void
}

const [useChosenVanillaItems, ChosenProvider] = createCtx<ChosenVanillaItems>()

export { ChosenProvider, useChosenVanillaItems }

/** The parts chosen for an assembled product: those that it comes with, until the customer changes one. */
export const ChosenVanillaItemsProvider = ({
  vanillaData,
  children,
}: {
  vanillaData?: VanillaData
  children: ReactNode
}) => {
  const [ownChoice, setOwnChoice] = useState<ChosenVanillaItem[]>()
  const chosenVanillaItems = ownChoice ?? getPreselectedItems(getRecords(vanillaData?.vanillaGroup))

  const setChosenVanillaItem = (stockItemId: string, groupId: string) =>
    setOwnChoice(chooseVanillaItem(chosenVanillaItems, { stockItemId, groupId }))

  return (
    <ChosenProvider value={{ chosenVanillaItems, isOwnChoice: !!ownChoice, setChosenVanillaItem }}>
      {children}
    </ChosenProvider>
  )
}
