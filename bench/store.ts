import { sleep } from '@/core/presence'
import { storage } from '@/platform/storage/storage'
import { useStore } from '@/state/store/useStore'

const CHANGES = 100
/** Longer than the store waits before it saves. */
const REST = 500

/** What a burst of quick changes costs: writes to storage, and the time that the changes themselves take. */
export const measure = async (): Promise<Record<string, number>> => {
  // The store restores itself and saves once after its start.
  await sleep(REST)

  const { setItem } = storage
  let writes = 0
  storage.setItem = (key, text) => {
    writes += 1
    return setItem(key, text)
  }

  const start = performance.now()
  for (let change = 1; change <= CHANGES; change += 1) {
    useStore.getState().setOptionalVersion(String(change))
  }
  const milliseconds = performance.now() - start

  await sleep(REST)
  storage.setItem = setItem
  return { 'store, writes for 100 quick changes': writes, 'store, ms for 100 quick changes': milliseconds }
}
