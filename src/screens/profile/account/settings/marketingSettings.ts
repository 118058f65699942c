import { CACHED_API } from '@/api/CACHED_API'
import { composePath } from '@/api/composePath'
import type { RequestApiDef } from '@/api/REQUEST_API'
import type { AnswerOf, BodyOf } from '@/api/records/contract'
import type { MarketingSettings } from '@/api/records/marketing'
import { trySending } from '@/api/trySending'
import { getFingerprint } from '@/core/fingerprint'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { readNow } from '@/data/reading/readNow'
import { type ReadHandle, useApiInScreen } from '@/data/reading/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useStore } from '@/state/store/useStore'

/** What the shop holds, as far as is known, and the line of writes on their way to it. */
type Writes = { saved: MarketingSettings; isCertain: boolean; last: Promise<void> }

const PROBLEM = 'Nepodařilo se změnit nastavení.'
const READ_LAG = 30 * TimeUtils.second

/** A line outlives the page, but not the customer's session. */
let writes: Writes | undefined
/** What the shop has accepted of late: a read can still give what was there before. */
let accepted: Partial<MarketingSettings> = {}
useStore.subscribe(({ auth }, { auth: former }) => {
  if (former.isLoggedIn && !auth.isLoggedIn) {
    writes = undefined
    accepted = {}
  }
})

const ENDPOINT = 'PATCH 1.0/user/marketing-settings'

const getMarketingCommunicationModifyConfig = (
  data: BodyOf<typeof ENDPOINT>,
): RequestApiDef<AnswerOf<typeof ENDPOINT>, BodyOf<typeof ENDPOINT>> => ({
  url: composePath(ENDPOINT, {}),
  method: 'PATCH',
  data,
})

/** Takes the whole record: the server keeps all consents together. */
const modifyMarketingCommunication = (settings: MarketingSettings) =>
  trySending(getMarketingCommunicationModifyConfig(settings), PROBLEM, {
    hasFixedText: true,
    isDone: async () => {
      const held = await readNow(CACHED_API.MARKETINGCOMMUNICATION, true)
      return getFingerprint({ ...held, ...settings }) === getFingerprint(held)
    },
  })

/** A consent that was withdrawn elsewhere must not come back with another one. */
const makeCertain = async (own: Writes) => {
  const record = await readNow(CACHED_API.MARKETINGCOMMUNICATION, true).catch(() => undefined)
  if (record) {
    own.saved = { ...record, ...accepted }
    own.isCertain = true
  }
}

const send = async (own: Writes, change: Partial<MarketingSettings>) => {
  if (own === writes && !own.isCertain) {
    await makeCertain(own)
  }
  // What one customer pressed must not reach the next one's record.
  if (own !== writes) {
    return
  }
  if (!own.isCertain) {
    Popup.show(PROBLEM)
    return
  }
  const record = { ...own.saved, ...change }
  if (getFingerprint(record) === getFingerprint(own.saved)) {
    // The second of two quick presses.
    return
  }
  const result = await modifyMarketingCommunication(record)
  if (result.status === PromiseStatus.FAIL) {
    Popup.show(result.error)
    own.isCertain = false
  } else {
    own.saved = record
    const latest = { ...accepted, ...change }
    accepted = latest
    setTimeout(() => {
      if (accepted === latest) accepted = {}
    }, READ_LAG)
  }
}

const modifySettings = async (
  mutate: ReadHandle<MarketingSettings>['mutate'],
  shown: MarketingSettings,
  change: Partial<MarketingSettings>,
) => {
  void mutate({ ...shown, ...change }, { revalidate: false })
  writes ??= { saved: shown, isCertain: false, last: Promise.resolve() }
  const own = writes
  const turn = own.last.then(() => send(own, change))
  own.last = turn
  await turn
  if (own === writes && own.last === turn) {
    writes = undefined
    void mutate(own.saved, { revalidate: !own.isCertain })
  }
}

/**
 * The customer's consents. The shop takes them only all together, so the writes go one by one, each with what the shop
 * accepted before it. A press shows at once; after the last write the page shows what the shop holds.
 */
export const useMarketingCommunication = () => {
  const read = useApiInScreen(CACHED_API.MARKETINGCOMMUNICATION, useIsLoggedIn())
  const modify = (shown: MarketingSettings, change: Partial<MarketingSettings>) =>
    modifySettings(read.mutate, shown, change)

  return { read, modify }
}
