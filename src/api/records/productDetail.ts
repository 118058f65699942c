import type { MagazineArticle } from './article'
import type { InstantDiscount, PriceInfo, ProductListItem, ReviewDiscussionRestriction, SellingState } from './product'
import type { SellingOptionGroup } from './sellingOption'

export type RecommendedGroup = {
  groupId: string | null
  name: string
  type: 'DOCUMENT_GROUP' | 'RELATED' | 'RELATED_AUTOMATIC_IMPORTED'
}

export type DescriptionInfobox = {
  id: string
  text?: string
  richText?: { source: string }
}

export type TechSpecGroup = {
  name: string
  order: number
  items: { name: string; value: string; order: number }[]
}

export type CategoryPathStep = { id: string; name: string }

export type VanillaItem = {
  /** May be empty. */
  stockItemId: string
  title: string
  description: string
  price: number
  preselectedItem: boolean
  removeSelectionItem: boolean
}

export type VanillaGroup = {
  groupId: string
  title: string
  pictureUrl: string
  entityAttributeDescriptorId: number
  storage: boolean
  items: VanillaItem[]
}

/** Parts that are sold with an assembled product as dependent stock items. */
export type VanillaData = {
  price: number
  vanillaGroup: VanillaGroup[]
}

export type ConfigurationOption = {
  stockItemId: string
  name: string
  priceDiff: number
  availabilityText: string
  availabilityStyle: string
  disabled: boolean
  selected: boolean
  /** "PRODUCT" is another stock item, "ON_REQUEST" is built to order; anything else cannot be chosen. */
  displayStyle: string
  entityAttributeId: number
}

/** Options that the shop may build only on request. */
export type ConfigurationGroup = {
  name: string
  icon: string
  groupProducts: ConfigurationOption[]
}

export type VariantProduct = {
  id: string
  title: string
  variantTitle: string
  value: string
  current: boolean
  combinationAvailable: boolean
  pictureUrlList: string[]
  availableQuantity?: { color: string; quantityText: string; onStockPrefix: boolean }
}

export type VariantGroup = {
  name: string
  displayStyle: 'SELECTBOX' | 'PRODUCT_PICTURE'
  products: VariantProduct[]
}

export type VirtualHook = {
  articleId?: string
  title: string
  pictureUrl?: string
  link?: string
  linkType?: string
}

export type ProductAttachment = {
  id: string
  title: string
  /** A path on the shop's web host. */
  url: string
}

/** Prices are crowns with VAT, times epoch milliseconds. */
export type ProductDetailProduct = {
  id: string
  name: string
  /** "Bundle" marks a bundle, which is sold on the web only. */
  category: string
  productCode: string
  manufacturerCode?: string
  manufacturerName: string
  shareUrl: string
  thumbUrl: string
  detailPhotos?: string[]
  shortDescription?: string
  productDetailDesc?: string
  underDescriptionInfoboxes?: DescriptionInfobox[]
  productTechSpecs?: TechSpecGroup[]
  defaultCategory: { path: CategoryPathStep[] }
  normalPrice: number
  actionPrice?: number
  sale?: string
  priceLevel?: string
  pricePerMeasureUnit?: string
  priceInfo: PriceInfo
  instantDiscount?: InstantDiscount
  sellingState: SellingState
  availability: string
  style: string
  preferredStoreName?: string
  preferredStoreAvailability?: string
  saleableFrom?: number
  saleableTo?: number
  timeLimitedOffer: boolean
  /** The same product at its standard price, for when the time-limited one is gone. */
  linkedProductId?: string
  actionTypes: string[]
  vanillaData?: VanillaData
  configurationGroup?: ConfigurationGroup[]
  variantGroup1?: VariantGroup
  variantGroup2?: VariantGroup
  relatedProducts?: { id: string; name: string; thumbUrl: string }[]
  virtualHooks?: VirtualHook[]
  relatedProductsAndVirtualHooksTitle?: string
  ratingsCount: number
  averageRatingInPercent: number
  currentUserReviewId?: string
  countOfDiscussionRows: number
  reviewRestriction: ReviewDiscussionRestriction
  discussionRestriction: ReviewDiscussionRestriction
  /** Null hides the warranty note, an absent field does not. */
  warrantyServiceName?: string | null
  warrantyNote?: string
  attachments?: ProductAttachment[]
  articles?: MagazineArticle[]
}

export type ProductDetailResponse = {
  product: ProductDetailProduct
  /** The first is the main group. */
  recommendedGroups?: RecommendedGroup[]
  sellingOptionGroups?: SellingOptionGroup[]
}

export type TransportAvailability = {
  transportName: string
  availability: string
}

export type ProductAvailabilityData = {
  personalTakings?: TransportAvailability[]
  other?: TransportAvailability[]
}

export type ProductFeatureComparison = {
  shortProduct: Pick<
    ProductListItem,
    'id' | 'name' | 'thumbUrl' | 'normalPrice' | 'actionPrice' | 'ratingsCount' | 'averageRatingInPercent' | 'priceInfo'
  >
  /** 1 is better than the viewed product, -1 worse, anything else equal. */
  parameters: { name: string; value: string; comparison: number }[]
}

export type FeatureComparisonData = {
  /** The first entry is the viewed product itself. */
  productFeatureComparisons: ProductFeatureComparison[]
}

export type PriceHistoryPoint = {
  /** Epoch milliseconds, from some servers as digits in a text. */
  time: number | string
  price: number
}

export type PriceHistoryData = {
  allTimeDataList: PriceHistoryPoint[] | null
  lastMonthDataList: PriceHistoryPoint[] | null
}

export type AssemblyRequestBody = {
  email: string
  phone: string
  stockItemId: string
  parameters: { id: number; value: string }[]
}
