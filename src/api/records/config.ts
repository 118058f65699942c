/** What the shop changes without a new release. A missing key leaves the screens to their own behaviour. */
export type WebConfig = {
  'timeLimitedOffersConfiguration.enabled'?: boolean
  'timeLimitedOffersConfiguration.enabledFrom'?: number
  'timeLimitedOffersConfiguration.enabledTo'?: number
  'timeLimitedOffersConfiguration.treeItemId'?: string
  'timeLimitedOffersConfiguration.fullListUrlTitle'?: string
  'androidConfiguration.disableTimeLimitedOffers'?: boolean
  'androidConfiguration.redirectAppToUrl'?: string
  /** JSON text of an EditableBannerConfig. */
  'androidConfiguration.editableBanner'?: string
  /** JSON text of an EditableBannerConfig. */
  'androidConfiguration.editableFullscreenBanner'?: string
  'webConfigurationBean.featureComparisonEnabled'?: boolean
  'webConfigurationBean.reviewInfoText'?: string
  'basketConfigurationBean.finishOrderButtonText'?: string
}

/** Names a partner's application in the phone's store instead of an address. */
export type StoreLinkRecord = {
  ios?: { appName: string; appId: string; storeLocale: string }
  android?: { appId: string }
}

type EditableBannerBase = {
  templateId: string
  validFrom: number
  validTo: number
  repeatViewAfterDays?: number
  promoId?: string
  promoName?: string
  code?: string
  buttonUrl?: string | StoreLinkRecord
}

export type EditableFullscreenBannerConfig = EditableBannerBase & {
  title1?: string
  title2?: string
  text1?: string
  text2?: string
  LinkText?: string
}

export type EditableSmallBannerConfig = EditableBannerBase & {
  title?: string
  text?: string
  buttonText?: string
  /** Leads from a category to a search at the partner's. */
  betterCategoryLink?: boolean
  utmParameters?: string
}

/** @public Unused so far. */
export type EditableBannerConfig = EditableFullscreenBannerConfig & EditableSmallBannerConfig
