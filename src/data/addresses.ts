import { CACHED_API } from '@/api/CACHED_API'
import { changeNewest } from '@/api/changeNewest'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { DeliveryAddressRecord, NewDeliveryAddress } from '@/api/records/address'
import { reread, showAccepted } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { POPUP } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { holdsWords, mergeEdit } from '@/core/texts'
import { addItem, dropItems, editItem } from './listChanges'
import { applyBillingData, type BillingChanges, generateBillingData, getCurrentAddressId } from './orderAddresses'
import { getKnown, readFromShop, setKnown } from './reading/readFromShop'
import { sendChange } from './sendChange'

const { USER, USER_ADDRESS } = CACHED_API

const ERROR = {
  add: 'Chyba při přidávání adresy.',
  update: 'Chyba při aktualizaci adresy',
  updateBillingAddress: 'Nepodařilo se aktualizovat fakturační údaje.',
}

export const getAddressSubject = (id: string) => `address ${id}`

const readAddresses = async () => getRecords((await readFromShop(USER_ADDRESS, true)).items)

const findAddress = (id: string, addresses?: DeliveryAddressRecord[]) =>
  getRecords(addresses).find((address) => address.id === id)

/**
 * The record as the shop has it now. Fields that its answer lacks come from the shown record, and all of them if the shop
 * does not answer.
 */
const completeFrom = <Kept extends object>(shown: Kept | undefined, reading: Promise<Kept | undefined>) =>
  reading.then(
    (present) => present && { ...shown, ...present },
    () => shown,
  )

/**
 * Called after each write. The list tells whether a failed one has arrived, and the shop may write an accepted one
 * otherwise: "170 00" for "17000".
 */
const rereadAddresses = () => void reread(USER_ADDRESS, true)

export const addAddress = async (address: NewDeliveryAddress) => {
  const result = await trySending({ ...REQUEST_API.ADD_DELIVERY_ADDRESS(), data: [address] }, ERROR.add, {
    subject: 'new address',
    created: {
      findIds: async () =>
        (await readAddresses()).flatMap((known) => (holdsWords(known, { ...address, id: known.id }) ? known.id : [])),
      getAnswer: (id) => [id],
    },
  })
  const id = result.status === PromiseStatus.SUCCESS && getCurrentAddressId(result.answer)
  if (id) {
    // An order can go to the new address even while the others are unknown.
    if (!getKnown(USER_ADDRESS, true)) setKnown({ items: [] }, USER_ADDRESS, true)
    showAccepted(USER_ADDRESS, [true], addItem({ ...address, id }))
  }
  rereadAddresses()
  return { ...result, id }
}

/** `change` is given the address as the shop has it now, not as the form has shown it. */
export const updateAddress = async (id: string, change: (present: DeliveryAddressRecord) => DeliveryAddressRecord) => {
  const subject = getAddressSubject(id)
  const finding = completeFrom(
    findAddress(id, getKnown(USER_ADDRESS, true)?.items),
    readAddresses().then((addresses) => findAddress(id, addresses)),
  )
  const result = await changeNewest(subject, finding, ERROR.update, (present) => {
    const address = change(present)
    return sendChange(
      { ...REQUEST_API.UPDATE_DELIVERY_ADDRESS(), data: [address] },
      ERROR.update,
      [USER_ADDRESS, true],
      editItem(present, address),
    )
  })
  rereadAddresses()
  return result
}

export const removeAddresses = async (ids: string[]) => {
  const definition = { ...REQUEST_API.REMOVE_DELIVERY_ADDRESS(), data: ids }
  const drop = dropItems(({ id }: DeliveryAddressRecord) => ids.includes(id))
  const result = await sendChange(definition, POPUP.removeAddressError, [USER_ADDRESS, true], drop, {
    hasFixedText: true,
  })
  rereadAddresses()
  return result
}

/** Changes the customer's own data as `updateAddress` changes an address. */
export const updateBillingData = async (changes: BillingChanges) => {
  const subject = 'billing address'
  const finding = completeFrom(getKnown(USER, true), readFromShop(USER, true))
  const result = await changeNewest(subject, finding, ERROR.updateBillingAddress, (present) => {
    const data = generateBillingData(changes, present)
    return sendChange({ ...REQUEST_API.USER_UPDATE(), data }, ERROR.updateBillingAddress, [USER, true], (known) =>
      mergeEdit(known, present, applyBillingData(present, data)),
    )
  })
  void reread(USER, true)
  return result
}
