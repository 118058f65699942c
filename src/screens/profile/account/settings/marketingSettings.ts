import { CACHED_API } from '@/api/CACHED_API'
import { noteHolder } from '@/api/calls/clientSession'
import { changeNewest } from '@/api/changeNewest'
import { composePath } from '@/api/composePath'
import type { RequestApiDef } from '@/api/REQUEST_API'
import type { AnswerOf, BodyOf } from '@/api/records/contract'
import type { MarketingSettings } from '@/api/records/marketing'
import { reread } from '@/api/reread'
import { Popup } from '@/core/Popup'
import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import { hasSameWords } from '@/core/texts'
import { readFromShop } from '@/data/reading/readFromShop'
import { useApiInScreen } from '@/data/reading/useApi'
import { sendChange } from '@/data/sendChange'
import { useIsLoggedIn } from '@/state/session/authHooks'

const SETTINGS = CACHED_API.MARKETINGCOMMUNICATION
const PROBLEM = 'Nepodařilo se změnit nastavení.'

const ENDPOINT = 'PATCH 1.0/user/marketing-settings'

const getMarketingCommunicationModifyConfig = (
  data: BodyOf<typeof ENDPOINT>,
): RequestApiDef<AnswerOf<typeof ENDPOINT>, BodyOf<typeof ENDPOINT>> => ({
  url: composePath(ENDPOINT, {}),
  method: 'PATCH',
  data,
})

/**
 * The shop stores all consents together. Each change starts from its newest record, or it would give back a consent
 * that was withdrawn elsewhere.
 */
const save = (change: Partial<MarketingSettings>) =>
  changeNewest('consents', readFromShop(SETTINGS, true), PROBLEM, async (present): Promise<StatusResult> => {
    const settings = { ...present, ...change }
    // Two quick presses ask for the same change: the second has nothing to send.
    return hasSameWords(settings, present)
      ? { status: PromiseStatus.SUCCESS }
      : sendChange(
          getMarketingCommunicationModifyConfig(settings),
          PROBLEM,
          [SETTINGS, true],
          (held) => ({ ...held, ...change }),
          { hasFixedText: true },
        )
  })

/** The writes go one by one, each on top of what the shop has accepted before it. */
let queue: Promise<unknown> = Promise.resolve()

/** The customer's consents. A press shows at once; after the last write the page shows what the shop holds. */
export const useMarketingCommunication = () => {
  const read = useApiInScreen(SETTINGS, useIsLoggedIn())

  const show = (change: Partial<MarketingSettings>) =>
    void read.mutate((shown) => shown && { ...shown, ...change }, { revalidate: false })

  const modify = async (shown: MarketingSettings, change: Partial<MarketingSettings>) => {
    const isSameHolder = noteHolder()
    show(change)
    const turn = queue.then(() => (isSameHolder() ? save(change) : UNHEARD))
    queue = turn
    const result = await turn
    if (!isSameHolder()) {
      return
    }
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      show(Object.fromEntries(Object.entries(shown).filter(([name]) => name in change)))
    }
    if (queue === turn) {
      void reread(SETTINGS)
    }
  }

  return { read, modify }
}
