import type { StoreLinkRecord } from '@/api/records/config'
import { logBannerClick } from '@/core/analyticsEvents'
import { log } from '@/core/log'
import { Popup } from '@/core/Popup'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import { SYSTEM } from '@/core/system'
import { isFullFilledString } from '@/core/texts'
import { isWebUrl } from '@/platform/links/isOpenableUrl'
import { links } from '@/platform/links/links'
import { BUILD_SETTINGS } from '@/platform/system/settings'

const APP_STORE = {
  NOT_AVAILABLE: 'Aplikace v App Store není dostupná.',
  LINK_FAIL: 'Chyba při přechodu na App Store.',
  getUrl: ({ ios }: StoreLinkRecord) =>
    ios &&
    `https://apps.apple.com/${encodeURIComponent(ios.storeLocale)}/app/${encodeURIComponent(ios.appName)}/id${encodeURIComponent(ios.appId)}`,
}
const GOOGLE_PLAY = {
  NOT_AVAILABLE: 'Aplikace v Google Play Store není dostupná.',
  LINK_FAIL: 'Chyba při přechodu na Google Play Store.',
  getUrl: ({ android }: StoreLinkRecord) =>
    android && `https://play.google.com/store/apps/details?id=${encodeURIComponent(android.appId)}`,
}
const STORE = SYSTEM.isIos ? APP_STORE : GOOGLE_PLAY
const LINK_FAIL = 'Nastala chyba při přechodu na odkaz.'

const open = async (url: string, error: string): Promise<ActionResult> => {
  const failure = { ...FailEmptyResult, error }
  return isWebUrl(url)
    ? links.openURL(url).then(
        () => SuccessEmptyResult,
        () => failure,
      )
    : failure
}

const openStore = async (link: StoreLinkRecord): Promise<ActionResult> => {
  const url = STORE.getUrl(link)
  return url ? open(url, STORE.LINK_FAIL) : { ...FailEmptyResult, error: STORE.NOT_AVAILABLE }
}

export type BannerTarget = string | StoreLinkRecord | null

/** Opens a partner's application in the phone's store; nothing for a target of another kind. */
export const useStoreLink = (target?: BannerTarget) =>
  target && typeof target === 'object' ? () => openStore(target) : undefined

export type BannerLink = {
  text?: string
  url?: BannerTarget
  promoId?: string
  promoName?: string
  variant: 'HP' | 'CATEGORY'
  /** Leads to a search at the partner's for what the listing shows. */
  betterCategoryLink?: boolean
  utmParameters?: string
  /** The search titles of the listing and of the category above it. */
  seoTitle?: string
  mainCategorySeoTitle?: string
}

const getAddress = (url: string, { betterCategoryLink, utmParameters, seoTitle, mainCategorySeoTitle }: BannerLink) => {
  const title = seoTitle || mainCategorySeoTitle
  return betterCategoryLink && title && utmParameters
    ? `${BUILD_SETTINGS.tavoroHost}/vyhledavani?string=${encodeURIComponent(title)}&${utmParameters}`
    : url
}

const logClick = ({ promoId, promoName, variant }: BannerLink) =>
  promoId && promoName
    ? logBannerClick({ id: promoId, name: promoName }, variant === 'HP' ? 'hp' : 'category')
    : log.error('Miss "promoId" and "promoName" in banner')

/** The text and the press of a button that leads to the partner. */
export const useTavoroLinkButton = (link: BannerLink) => {
  const { text, url } = link
  const openStorePage = useStoreLink(url)
  const isValid = isFullFilledString(text) && !!url

  const follow = () => {
    if (isValid && isFullFilledString(url)) {
      return open(getAddress(url, link), LINK_FAIL)
    }
    return openStorePage ? openStorePage() : { ...FailEmptyResult, error: LINK_FAIL }
  }

  const onPress = async () => {
    void logClick(link)
    const result = await follow()
    if (!result.ok && result.error) {
      Popup.show(result.error)
    }
  }

  return { onPress, text: isValid ? text : 'Stáhnout si aplikaci a ušetřit' }
}
