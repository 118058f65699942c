import { addDays } from 'date-fns/addDays'
import type { EditableFullscreenBannerConfig, WebConfig } from '@/api/records/config'
import { isDefined } from '@/core/presence'
import { getShopTime } from '@/core/shopTime'
import { TimeUtils } from '@/core/TimeUtils'
import type { SliceBuilder } from '../store/SliceBuilder'

/** The templates of editable banners that may be shown. */
export const TAVORO_ENABLED_VALUES = { EDITABLE_BANNER_TEMPLATE_ID_LIST: ['V1'] }

export type WebConfigSlice = {
  /** Copies the window of the Black Friday event from the configuration. */
  init: (config: WebConfig) => void
  adBanner: {
    /** JSON text of the full-screen banner last recorded as shown. */
    hash: string
    /** Epoch milliseconds after which that banner may be shown again. */
    timeToReveal: number
    update: (banner?: EditableFullscreenBannerConfig) => void
    checkShouldReveal: (banner?: EditableFullscreenBannerConfig) => boolean
  }
  blackFriday: {
    enabled: boolean | null
    enabledFrom: number | null
    enabledTo: number | null
    treeItemId: string | null
    fullListUrlTitle: string | null
    isBlackFridayServerActive: boolean
    /** Turns the Black Friday look on whatever the window says. */
    isBlackFridayLocalActive: boolean
    checkIsBlackFridayServerActive: () => void
    setBlackFridayIsLocalActive: (isActive: boolean) => void
  }
}

const isNowBetween = (from?: number | null, to?: number | null) => {
  const now = getShopTime()
  return isDefined(from) && isDefined(to) && from < now && now < to
}

const getNextReveal = ({ repeatViewAfterDays = 0 }: EditableFullscreenBannerConfig) =>
  addDays(Date.now(), repeatViewAfterDays).getTime() + (repeatViewAfterDays > 0 ? 0 : TimeUtils.hour)

export const createWebConfigStateSlice: SliceBuilder<WebConfigSlice> = (set, get) => ({
  init: (config) =>
    set(({ blackFriday }) => {
      blackFriday.enabled = config['timeLimitedOffersConfiguration.enabled'] ?? null
      blackFriday.enabledFrom = config['timeLimitedOffersConfiguration.enabledFrom'] ?? null
      blackFriday.enabledTo = config['timeLimitedOffersConfiguration.enabledTo'] ?? null
      blackFriday.treeItemId = config['timeLimitedOffersConfiguration.treeItemId'] ?? null
      blackFriday.fullListUrlTitle = config['timeLimitedOffersConfiguration.fullListUrlTitle'] ?? null
    }),
  adBanner: {
    hash: '',
    timeToReveal: 0,
    update: (banner) => {
      if (banner) {
        set(({ adBanner }) => {
          adBanner.hash = JSON.stringify(banner)
          adBanner.timeToReveal = getNextReveal(banner)
        })
      }
    },
    checkShouldReveal: (banner) => {
      if (!banner || !TAVORO_ENABLED_VALUES.EDITABLE_BANNER_TEMPLATE_ID_LIST.includes(banner.templateId)) {
        return false
      }
      const { hash, timeToReveal } = get().adBanner
      return (
        JSON.stringify(banner) !== hash ||
        (!!banner.validFrom && isNowBetween(banner.validFrom, banner.validTo) && timeToReveal < Date.now())
      )
    },
  },
  blackFriday: {
    enabled: false,
    enabledFrom: 0,
    enabledTo: 0,
    treeItemId: null,
    fullListUrlTitle: null,
    isBlackFridayServerActive: false,
    isBlackFridayLocalActive: false,
    checkIsBlackFridayServerActive: () => {
      const { enabled, enabledFrom, enabledTo, isBlackFridayServerActive } = get().blackFriday
      const isActive = Boolean(enabled) && isNowBetween(enabledFrom, enabledTo)
      // This check runs every few seconds, but changes the store only when the event begins or ends.
      if (isActive !== isBlackFridayServerActive) {
        set(({ blackFriday }) => {
          blackFriday.isBlackFridayServerActive = isActive
        })
      }
    },
    setBlackFridayIsLocalActive: (isActive) =>
      set(({ blackFriday }) => {
        blackFriday.isBlackFridayLocalActive = isActive
      }),
  },
})
