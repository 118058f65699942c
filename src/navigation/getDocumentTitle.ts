import { findRoute } from './routeTable'

const SHOP = 'Ryxshop'

/** For pages that have a logo for their title, and no product or article to be named after. */
const PLACES: Partial<Record<string, string>> = {
  category: 'Kategorie',
  magazine: 'Magazín',
  search: 'Vyhledávání',
  signIn: 'Přihlášení',
}

/** What a page was opened for: a product, a category, an article. */
const getSubject = (params: object = {}) => {
  const records: { name?: unknown; title?: unknown }[] = [params, ...Object.values(params)].filter(Boolean)
  return records.map(({ name, title }) => name ?? title).find((name) => typeof name === 'string' && name !== '')
}

/** Names a page in a browser's tab and history, and to a screen reader that arrives there. */
export const getDocumentTitle = (route?: { name: string; params?: object }) => {
  const row = route && findRoute(route.name)
  const name = typeof row?.title === 'string' ? row.title : (getSubject(route?.params) ?? PLACES[row?.in ?? ''])
  return name ? `${name} | ${SHOP}` : SHOP
}
