import type { MagazineArticle } from './article'

export type BannerType = 'IMAGE' | 'YOUTUBE' | 'HTML' | 'FRAGMENT_PRODUCT' | 'FRAGMENT_CATEGORY' | 'CAROUSEL'

export type Banner = {
  id: string
  name?: string
  /** A banner without a picture is not shown. */
  pictureUrl?: string
  type: BannerType
  content?: string
  /** Opened by a press on the banner. */
  article?: MagazineArticle
}

export type BannersData = { items: Banner[] }
