import type { RequestApiDef } from '@/api/REQUEST_API'
import type { MarketingSettings } from '@/api/records/marketing'
import { log } from '@/core/log'
import type { ActionResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'

export type MarketingCommunicationSlice = {
  marketingCommunication: {
    /** Takes the whole record: the server keeps all consents together. */
    modifyMarketingCommunication: (settings: MarketingSettings) => Promise<ActionResult>
  }
}

export const getMarketingCommunicationModifyConfig = (settings: MarketingSettings): RequestApiDef => ({
  url: 'user/marketing-settings',
  method: 'PATCH',
  data: settings,
})

export const createMarketingCommunicationStateSlice: SliceBuilder<MarketingCommunicationSlice> = (_set, get) => ({
  marketingCommunication: {
    modifyMarketingCommunication: (settings) =>
      toActionResult(get().makeRequest(getMarketingCommunicationModifyConfig(settings)), (failure) => {
        void log.error('Could not modify marketing communication settings', failure)
        return 'Nepodařilo se změnit nastavení.'
      }),
  },
})
