import type { MagazineArticle } from '@/api/records/article'
import type { CallContext, Endpoints } from '../Call.ts'
import { findProducts, toItem } from '../catalogue/listing.ts'
import { simplify } from '../catalogue/searching.ts'
import { getPage } from '../paging.ts'
import { notFound } from '../ShopFailure.ts'

const listItems = (call: CallContext, productIds: string[]) =>
  findProducts(call, productIds).map((product) => toItem(call, product))

const listArticles = (isListed: (article: MagazineArticle, call: CallContext) => boolean) => (call: CallContext) =>
  getPage(
    call.environment.catalogue.sample.articles.filter((article) => isListed(article, call)),
    call.query,
  )

export const contentEndpoints = {
  'GET 1.1/products/homepage': (call) =>
    call.environment.catalogue.sample.homeSections.map(({ name, productIds }) => ({
      name,
      products: listItems(call, productIds),
    })),
  'GET 1.0/timeLimitedOffers/banners': (call) =>
    call.environment.catalogue.sample.offers
      .filter(({ validTo }) => validTo > call.environment.now())
      .map(({ productIds, ...offer }) => ({ ...offer, limitedOfferItems: listItems(call, productIds) })),
  'GET 1.0/banners': ({ environment }) => ({ items: environment.catalogue.sample.banners }),
  'GET 1.0/configuration': ({ environment }) => environment.configuration,

  'GET 1.0/articles/plim': listArticles(() => true),
  'GET 1.0/articles/:articleId': ({ environment, param }) => {
    const article = environment.catalogue.sample.createArticle(param('articleId'))
    if (!article) {
      throw notFound('Článek neexistuje.')
    }
    return article
  },
  'GET 1.0/articles/plim/:tag/tag': listArticles(({ keywords }, { param }) =>
    keywords.some((keyword) => simplify(keyword) === simplify(param('tag'))),
  ),
  'GET 1.0/articles/plim/:subCategory/:category': listArticles(({ id }, { environment, param }) => {
    const place = environment.catalogue.sample.articlePlaces[id]
    return place?.subCategory === param('subCategory') && place.category === param('category')
  }),
  'GET 1.0/plim/menu': ({ environment }) => environment.catalogue.sample.magazineMenu,
} satisfies Endpoints
