import { type ReactNode, useEffect, useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { changeNewest } from '@/api/changeNewest'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { DeliveryAddressRecord, NewDeliveryAddress } from '@/api/records/address'
import { trySending } from '@/api/trySending'
import { createCtx } from '@/core/createCtx'
import { POPUP, Popup } from '@/core/Popup'
import { createUid } from '@/core/presence'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { hasSameWords, holdsWords } from '@/core/texts'
import { useIsLoggedIn, useResetShouldResetOrderAddress, useShouldResetOrderAddress } from '@/state/session/authHooks'
import { ADDRESS_API, ADDRESSES_IN_BACKGROUND, unlistedAddresses } from './addresses'
import {
  applyBillingData,
  type BillingAddress,
  type BillingChanges,
  generateActiveOrderAddress,
  generateBillingAddress,
  generateBillingData,
  generateOrderAddresses,
  getCurrentAddressId,
  type OrderAddress,
} from './orderAddresses'
import { readNow } from './reading/readNow'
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
  /** The address that was chosen has been removed elsewhere. Where the order goes is for its customer to say. */
  isActiveAddressLost: boolean
  /** Given once the customer's record could not be read: until it is, the addresses stay unsettled. */
  readCustomerAgain?: () => void
}

type AddressActions = {
  addDelAddress: (address: NewDeliveryAddress) => Promise<AddressResult>
  /** The change is laid over the address as the shop has it now. */
  updateDelAddress: (
    id: string,
    change: (present: DeliveryAddressRecord) => DeliveryAddressRecord,
  ) => Promise<AddressResult>
  /** It tells the customer about a failure itself. */
  removeDelAddress: (ids: string[]) => Promise<void>
  /** The same for the customer's own data. */
  updateBillAddress: (changes: BillingChanges) => Promise<AddressResult>
  resetOrderAddress: () => void
  toggleActiveOrderAddress: (id: string) => void
}

const ERROR = {
  add: 'Chyba při přidávání adresy.',
  update: 'Chyba při aktualizaci adresy',
  updateBillingAddress: 'Nepodařilo se aktualizovat fakturační údaje.',
}

const [useAddressState, StateProvider] = createCtx<AddressState>()
const [useAddressAction, ActionProvider] = createCtx<AddressActions>()

export { useAddressAction, useAddressState }

/** The customer's delivery addresses, for screens. */
export const useAddressData = () => useApiInScreen(ADDRESS_API, useIsLoggedIn())

/** The same for parts that are always there. */
export const useAddressDataInContext = () => useApi(ADDRESSES_IN_BACKGROUND, useIsLoggedIn())

const toAddressResult = (result: StatusResult<{ answer?: unknown }>): AddressResult =>
  result.status === PromiseStatus.FAIL
    ? { status: Status.ERROR, error: result.error }
    : { status: Status.SUCCESS, answer: result.answer }

export const getAddressSubject = (id: string) => `address ${id}`

/** Where the shop gives no record, or leaves out some of it, the one in sight has to do. */
const completeFrom = <Kept extends object>(shown: Kept | undefined, reading: Promise<Kept | undefined>) =>
  reading.then(
    (present) => present && { ...shown, ...present },
    () => shown,
  )

const readAddresses = async () => getRecords((await readNow(ADDRESS_API, true)).items)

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
  // The billing address can have got an id of the shop's meanwhile.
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

  /** An accepted change shows at once: reading the list again can be slow or fail, and must not cost the choice. */
  const changeList = (change: (addresses: DeliveryAddressRecord[]) => DeliveryAddressRecord[]) =>
    void deliveryAddresses.mutate((list) => list && { ...list, items: change(getRecords(list.items)) })

  const addOnServer = async (address: NewDeliveryAddress) => {
    const result = await trySending({ ...REQUEST_API.ADD_DELIVERY_ADDRESS(), data: [address] }, ERROR.add, {
      subject: 'new address',
      created: {
        findIds: async () =>
          (await readAddresses()).flatMap((known) => (holdsWords(known, { ...address, id: known.id }) ? known.id : [])),
        getAnswer: (id) => [id],
      },
    })
    if (result.status === PromiseStatus.SUCCESS) {
      const id = getCurrentAddressId(result.answer)
      if (id) {
        unlistedAddresses.add(id)
        // An order can go there even while the others are unknown.
        void deliveryAddresses.mutate((list) => ({
          items: [...getRecords(list?.items).filter((other) => other.id !== id), { ...address, id }],
        }))
        setActiveId(id)
      } else {
        void deliveryAddresses.mutate()
      }
    }
    return toAddressResult(result)
  }

  const updateDelAddress: AddressActions['updateDelAddress'] = async (id, change) => {
    const readPresent = async () => (await readAddresses()).find((address) => address.id === id)
    const finding = completeFrom(
      deliveryAddress?.find((address) => address.id === id),
      readPresent(),
    )
    const subject = getAddressSubject(id)
    const result = await changeNewest(subject, finding, ERROR.update, (present) => {
      const address = change(present)
      return trySending({ ...REQUEST_API.UPDATE_DELIVERY_ADDRESS(), data: [address] }, ERROR.update, {
        subject,
        isDone: async () => holdsWords((await readPresent()) ?? {}, address),
      })
    })
    const isUpdated = result.status === PromiseStatus.SUCCESS
    changeList((known) => known.map((address) => (isUpdated && address.id === id ? change(address) : address)))
    return toAddressResult(result)
  }

  const updateBillAddress = async (changes: BillingChanges): Promise<AddressResult> => {
    const readPresent = () => readNow(CACHED_API.USER, true)
    const finding = completeFrom(user.data, readPresent())
    const subject = 'billing address'
    const result = await changeNewest(subject, finding, ERROR.updateBillingAddress, (present) => {
      const data = generateBillingData(changes, present)
      return trySending({ ...REQUEST_API.USER_UPDATE(), data }, ERROR.updateBillingAddress, {
        subject,
        isDone: async () => {
          const known = await readPresent()
          return hasSameWords(applyBillingData(known, data), known)
        },
      })
    })
    const isUpdated = result.status === PromiseStatus.SUCCESS
    // It shows at once, as a changed address does.
    void user.mutate((known) =>
      isUpdated && known ? applyBillingData(known, generateBillingData(changes, known)) : known,
    )
    return toAddressResult(result)
  }

  const removeDelAddress = async (ids: string[]) => {
    const definition = { ...REQUEST_API.REMOVE_DELIVERY_ADDRESS(), data: ids }
    for (const id of ids) unlistedAddresses.delete(id)
    const result = await trySending(definition, POPUP.removeAddressError, {
      hasFixedText: true,
      isDone: async () => !(await readAddresses()).some(({ id }) => ids.includes(id)),
    })
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      void deliveryAddresses.mutate()
    } else {
      changeList((known) => known.filter(({ id }) => !ids.includes(id)))
      setActiveId((activeId) => (activeId && ids.includes(activeId) ? null : activeId))
    }
  }

  const state = {
    billingAddress,
    orderAddresses,
    deliveryAddress,
    activeOrderAddress: generateActiveOrderAddress(orderAddresses, activeId),
    // A known customer is read again after many writes, for his counts alone.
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
