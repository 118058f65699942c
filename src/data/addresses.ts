import { CACHED_API } from '@/api/CACHED_API'
import { changeNewest } from '@/api/changeNewest'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { DeliveryAddressRecord, NewDeliveryAddress } from '@/api/records/address'
import { reread, showAccepted } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { POPUP } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { hasSameWords, holdsWords, layChange } from '@/core/texts'
import { applyBillingData, type BillingChanges, generateBillingData, getCurrentAddressId } from './orderAddresses'
import { getKnown, readNewest, readNow, setKnown } from './reading/readNow'

const { USER, USER_ADDRESS } = CACHED_API

const ERROR = {
  add: 'Chyba při přidávání adresy.',
  update: 'Chyba při aktualizaci adresy',
  updateBillingAddress: 'Nepodařilo se aktualizovat fakturační údaje.',
}

export const getAddressSubject = (id: string) => `address ${id}`

const readAddresses = async () => getRecords((await readNow(USER_ADDRESS, true)).items)

const findAddress = (id: string, addresses?: DeliveryAddressRecord[]) =>
  getRecords(addresses).find((address) => address.id === id)

/** Where the shop gives no record, or leaves out some of it, the one in sight has to do. */
const completeFrom = <Kept extends object>(shown: Kept | undefined, reading: Promise<Kept | undefined>) =>
  reading.then(
    (present) => present && { ...shown, ...present },
    () => shown,
  )

const changeList = (change: (addresses: DeliveryAddressRecord[]) => DeliveryAddressRecord[]) =>
  showAccepted(USER_ADDRESS, [true], (list) => ({ ...list, items: change(getRecords(list.items)) }))

/** The shop tells what has become of a failed write, and may write an accepted one otherwise: "170 00" for "17000". */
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
    // An order can go there even while the others are unknown.
    if (!getKnown(USER_ADDRESS, true)) setKnown({ items: [] }, USER_ADDRESS, true)
    changeList((known) => (findAddress(id, known) ? known : [...known, { ...address, id }]))
  }
  rereadAddresses()
  return { ...result, id }
}

/** The change is laid over the address as the shop has it now. */
export const updateAddress = async (id: string, change: (present: DeliveryAddressRecord) => DeliveryAddressRecord) => {
  const subject = getAddressSubject(id)
  const finding = completeFrom(
    findAddress(id, getKnown(USER_ADDRESS, true)?.items),
    readNewest(USER_ADDRESS, true).then(({ items }) => findAddress(id, items)),
  )
  const result = await changeNewest(subject, finding, ERROR.update, async (present) => {
    const address = change(present)
    const sent = await trySending({ ...REQUEST_API.UPDATE_DELIVERY_ADDRESS(), data: [address] }, ERROR.update, {
      subject,
      isDone: async () => holdsWords(findAddress(id, await readAddresses()) ?? {}, address),
    })
    if (sent.status === PromiseStatus.SUCCESS) {
      changeList((list) => list.map((known) => (known.id === id ? layChange(known, present, address) : known)))
    }
    return sent
  })
  rereadAddresses()
  return result
}

export const removeAddresses = async (ids: string[]) => {
  const definition = { ...REQUEST_API.REMOVE_DELIVERY_ADDRESS(), data: ids }
  const result = await trySending(definition, POPUP.removeAddressError, {
    hasFixedText: true,
    isDone: async () => !(await readAddresses()).some(({ id }) => ids.includes(id)),
  })
  if (result.status === PromiseStatus.SUCCESS) {
    changeList((known) => known.filter(({ id }) => !ids.includes(id)))
  }
  rereadAddresses()
  return result
}

/** The same as for an address, for the customer's own data. */
export const updateBillingData = async (changes: BillingChanges) => {
  const subject = 'billing address'
  const finding = completeFrom(getKnown(USER, true), readNewest(USER, true))
  const result = await changeNewest(subject, finding, ERROR.updateBillingAddress, async (present) => {
    const data = generateBillingData(changes, present)
    const sent = await trySending({ ...REQUEST_API.USER_UPDATE(), data }, ERROR.updateBillingAddress, {
      subject,
      isDone: async () => {
        const known = await readNow(USER, true)
        return hasSameWords(applyBillingData(known, data), known)
      },
    })
    if (sent.status === PromiseStatus.SUCCESS) {
      showAccepted(USER, [true], (known) => layChange(known, present, applyBillingData(present, data)))
    }
    return sent
  })
  void reread(USER, true)
  return result
}
