import type { PagedResponse } from '../paging'
import type { ProductListItem } from './product'

export type MagazineArticle = {
  id: string
  title: string
  type: string
  category: string
  author: string
  /** Epoch milliseconds. */
  pubTime?: number
  /** Reading time in seconds. */
  articleLength: number
  perex: string
  keywords: string[]
  pictureUrl: string
  plimPictureUrl: string
  /** The article as HTML; this and what follows come with the single article only. */
  body?: string
  relProducts?: ProductListItem[]
  relArticle?: MagazineArticle[]
}

export type MagazinePage = PagedResponse<MagazineArticle>

export type MagazineMenuEntry = {
  title: string
  tag: string | null
  category: string | null
  subCategory: string | null
}

export type MagazineMenuCategory = {
  title: string
  tag: string
  children: MagazineMenuEntry[]
  topArticles: MagazineArticle[]
}
