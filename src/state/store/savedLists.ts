import { log } from '@/core/log'
import { storage } from '@/platform/storage/storage'
import type { StoreState } from './SliceBuilder'

/**
 * Slices whose `data` is a list of the server that can grow to megabytes. Each has an entry of its own: Android cannot
 * read back one of more than about 2 MB, and every small change of the store would write them anew.
 */
const LONG_LISTS = ['pickupPoints', 'pickupPointsCoords'] as const

/** So many items of a long list are saved, to be there at once after a restart. */
const MOST_ITEMS = 100

const shorten = (data: unknown) => (Array.isArray(data) ? data.slice(0, MOST_ITEMS) : data)

const getKey = (slice: string) => `ryx-state-${slice}`

export const withoutLists = (state: StoreState) => ({
  ...state,
  ...Object.fromEntries(LONG_LISTS.map((slice) => [slice, { ...state[slice], data: undefined }])),
})

const readList = async (slice: string) => {
  try {
    const text = await storage.getItem(getKey(slice))
    return text === null ? undefined : JSON.parse(text)
  } catch (failure) {
    // The server has the list as well.
    void log.error(`Could not read the saved ${slice}`, failure)
    return undefined
  }
}

export const withSavedLists = async (state: StoreState): Promise<StoreState> => {
  const lists = await Promise.all(
    LONG_LISTS.map(async (slice) => [slice, { ...state[slice], data: await readList(slice) }]),
  )
  return { ...state, ...Object.fromEntries(lists) }
}

/** The result writes the lists that have changed since its last call. */
export const createListSaver = (saved: StoreState) => {
  const written = new Map<string, unknown>(LONG_LISTS.map((slice) => [slice, saved[slice].data]))

  return async (state: StoreState) => {
    for (const slice of LONG_LISTS) {
      const { data } = state[slice]
      if (data !== written.get(slice)) {
        // Tried once: a list that is too long to be kept would else hold up the others with each change of the store.
        written.set(slice, data)
        // Removed first: if the new list cannot be written, the old one must not stay beside the newer date, by which the
        // shop is asked for later changes only.
        await storage.removeItem(getKey(slice))
        if (data) {
          await storage.setItem(getKey(slice), JSON.stringify(shorten(data)))
        }
      }
    }
  }
}
