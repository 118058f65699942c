import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { backgroundFetcher, defaultFetcher } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { getKnownAnswer } from '@/api/readCache'
import type { DeliveryAddressList } from '@/api/records/address'

/**
 * Ids of addresses that the shop has accepted, but not told of yet: its list can lag behind. Until it does, the cache keeps
 * them, as they were last changed here.
 */
export const unlistedAddresses = new Set<string>()

const createAddressRead = (fetchNow: typeof defaultFetcher) => ({
  ...CACHED_API.USER_ADDRESS,
  fetcherConfig: {
    fetcher: async (url: string) => {
      const answer = await fetchNow<DeliveryAddressList>(url)
      const items = getRecords(answer?.items)
      for (const { id } of items) unlistedAddresses.delete(id)
      const known: DeliveryAddressList | undefined = getKnownAnswer(url)
      const kept = getRecords(known?.items).filter(({ id }) => unlistedAddresses.has(id))
      return answer && { ...answer, items: [...items, ...kept] }
    },
  },
})

export const ADDRESS_API = createAddressRead(defaultFetcher)

/** For parts that are always there. */
export const ADDRESSES_IN_BACKGROUND = inBackground(createAddressRead(backgroundFetcher))
