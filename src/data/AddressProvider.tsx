import { type ReactNode, useEffect, useState } from 'react'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { DeliveryAddressRecord, NewDeliveryAddress } from '@/api/records/address'
import { createCtx } from '@/core/createCtx'
import { Popup } from '@/core/Popup'
import { createUid } from '@/core/presence'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { useIsLoggedIn, useResetShouldResetOrderAddress, useShouldResetOrderAddress } from '@/state/session/authHooks'
import { addAddress, removeAddresses, updateAddress, updateBillingData } from './addresses'
import {
  type BillingAddress,
  type BillingChanges,
  generateActiveOrderAddress,
  generateBillingAddress,
  generateOrderAddresses,
  type OrderAddress,
} from './orderAddresses'
import { useApi, useApiInScreen } from './reading/useApi'
import { useUserDataInContext } from './userData'

export enum Status {
  SUCCESS = 'success',
  ERROR = 'error',
}

export type AddressResult = { status: Status.SUCCESS; answer?: unknown } | { status: Status.ERROR; error: string }

type AddressState = {
  /** Nothing while there is no customer or the customer has no billing address. */
  billingAddress?: BillingAddress
  /** The billing address, the customer's delivery addresses, then the temporary ones. */
  orderAddresses: OrderAddress[]
  deliveryAddress?: DeliveryAddressRecord[]
  /** The address for the next order. */
  activeOrderAddress: OrderAddress | null
  /** The addresses are not settled yet, so no order can be sent. */
  isMutatingUserAddress: boolean
  /** The chosen address was removed on another device. The customer himself has to choose where the order goes. */
  isActiveAddressLost: boolean
  /** Only there when the customer's record could not be read. Until it is read, no order can be sent. */
  readCustomerAgain?: () => void
}

type AddressActions = {
  addDelAddress: (address: NewDeliveryAddress) => Promise<AddressResult>
  /** `change` is given the address as the shop has it now, not as the form has shown it. */
  updateDelAddress: (
    id: string,
    change: (present: DeliveryAddressRecord) => DeliveryAddressRecord,
  ) => Promise<AddressResult>
  /** Tells the customer of a failure itself. */
  removeDelAddress: (ids: string[]) => Promise<void>
  /** Changes the customer's own data, the billing address included. */
  updateBillAddress: (changes: BillingChanges) => Promise<AddressResult>
  resetOrderAddress: () => void
  toggleActiveOrderAddress: (id: string) => void
}

const [useAddressState, StateProvider] = createCtx<AddressState>()
const [useAddressAction, ActionProvider] = createCtx<AddressActions>()

export { useAddressAction, useAddressState }

/** The customer's delivery addresses, for screens. */
export const useAddressData = () => useApiInScreen(CACHED_API.USER_ADDRESS, useIsLoggedIn())

/** The customer's delivery addresses, for parts that are on every page. */
export const useAddressDataInContext = () => useApi(inBackground(CACHED_API.USER_ADDRESS), useIsLoggedIn())

const toAddressResult = (result: StatusResult<{ answer?: unknown }>): AddressResult =>
  result.status === PromiseStatus.FAIL
    ? { status: Status.ERROR, error: result.error }
    : { status: Status.SUCCESS, answer: result.answer }

const updateDelAddress: AddressActions['updateDelAddress'] = async (...change) =>
  toAddressResult(await updateAddress(...change))

const updateBillAddress: AddressActions['updateBillAddress'] = async (changes) =>
  toAddressResult(await updateBillingData(changes))

/** Owns the addresses of the order flow and the choice among them. */
export const AddressProvider = ({ children }: { children: ReactNode }) => {
  const isLoggedIn = useIsLoggedIn()
  const user = useUserDataInContext()
  const deliveryAddresses = useAddressDataInContext()
  const [temporaryAddresses, setTemporaryAddresses] = useState<OrderAddress[]>([])
  const [activeId, setActiveId] = useState<string | null>(null)
  const [billingId] = useState(createUid)

  const deliveryAddress = deliveryAddresses.data && getRecords(deliveryAddresses.data.items)
  const billingAddress = generateBillingAddress(user.data)
  const orderAddresses = generateOrderAddresses(billingAddress, billingId, deliveryAddress, temporaryAddresses)

  const isReading = user.isValidating || deliveryAddresses.isValidating
  const isActiveMissing = !orderAddresses.some(({ id }) => id === activeId)
  // Our made-up id of the billing address is no choice of the customer's: the shop may have given it a real one.
  const isChosen = activeId !== null && activeId !== billingId
  const isActiveAddressLost = isActiveMissing && isChosen && !isReading
  // The billing address comes with the customer's record and goes before the others.
  const isCustomerMissing = isLoggedIn && !user.data
  const first = isCustomerMissing ? undefined : orderAddresses[0]
  const isFirstCertain = first?.isBillingAddress || !isReading || temporaryAddresses.length > 0
  if (isActiveMissing && !isChosen && first && isFirstCertain) {
    setActiveId(first.id)
  }

  const resetOrderAddress = () => {
    setTemporaryAddresses([])
    setActiveId(null)
  }
  useResetWithCustomer(resetOrderAddress)

  const addTemporary = (address: NewDeliveryAddress): AddressResult => {
    const id = createUid()
    setTemporaryAddresses((addresses) => [...addresses, { ...address, id }])
    setActiveId(id)
    return { status: Status.SUCCESS }
  }

  const addOnServer = async (address: NewDeliveryAddress) => {
    const result = await addAddress(address)
    if (result.id) {
      setActiveId(result.id)
    }
    return toAddressResult(result)
  }

  const removeDelAddress = async (ids: string[]) => {
    const result = await removeAddresses(ids)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
    } else {
      setActiveId((activeId) => (activeId && ids.includes(activeId) ? null : activeId))
    }
  }

  const state = {
    billingAddress,
    orderAddresses,
    deliveryAddress,
    activeOrderAddress: generateActiveOrderAddress(orderAddresses, activeId),
    // Not while the customer's record is merely read again. That happens after many writes, for its counts alone.
    isMutatingUserAddress:
      isCustomerMissing || (isLoggedIn && orderAddresses.length > 0 && isActiveMissing && !isActiveAddressLost),
    isActiveAddressLost,
    readCustomerAgain: isCustomerMissing && user.error && !user.isValidating ? () => void user.mutate() : undefined,
  }
  const actions = {
    addDelAddress: async (address: NewDeliveryAddress) => (isLoggedIn ? addOnServer(address) : addTemporary(address)),
    updateDelAddress,
    removeDelAddress,
    updateBillAddress,
    resetOrderAddress,
    toggleActiveOrderAddress: setActiveId,
  }

  return (
    <StateProvider value={state}>
      <ActionProvider value={actions}>{children}</ActionProvider>
    </StateProvider>
  )
}

/** Sign-in and sign-out leave a mark: no address of the previous customer may stay. */
const useResetWithCustomer = (reset: () => void) => {
  const shouldReset = useShouldResetOrderAddress()
  const clearMark = useResetShouldResetOrderAddress()

  useEffect(() => {
    if (shouldReset) {
      reset()
      clearMark()
    }
  }, [shouldReset, reset, clearMark])
}
