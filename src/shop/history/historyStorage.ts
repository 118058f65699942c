import { isArray } from '@/core/lists'
import { log } from '@/core/log'
import { storage } from '@/platform/storage/storage'

export type BrowsedProduct = { id: string; name: string; thumbUrl?: string }
export type SearchedPhrase = {
  /** The phrase itself. */
  id: string
}

export type ItemHandler<Item> = { key: string; isItem: (value: unknown) => value is Item }

const hasTexts = <Key extends string>(value: unknown, ...fields: Key[]): value is Record<Key, string> =>
  typeof value === 'object' && value !== null && fields.every((field) => typeof Reflect.get(value, field) === 'string')

export const ItemHandlers = {
  product: { key: 'BROWSER_PRODUCT', isItem: (value): value is BrowsedProduct => hasTexts(value, 'id', 'name') },
  phrase: { key: 'SEARCHED_PHRASES', isItem: (value): value is SearchedPhrase => hasTexts(value, 'id') },
} satisfies { product: ItemHandler<BrowsedProduct>; phrase: ItemHandler<SearchedPhrase> }

const MAX_ITEMS = 10

/** The newest item comes first and an item seen again moves there. */
export const handleAdding = <Item extends { id: string }>(item: Item, items: Item[]) => {
  const others = items.filter(({ id }) => id !== item.id)
  const isNewToFullList = others.length === items.length && items.length >= MAX_ITEMS
  return [item, ...(isNewToFullList ? others.slice(0, -1) : others)]
}

/** A list that cannot be read or is not what this application wrote counts as empty. */
export const getItemFromStorage = async <Item>({ key, isItem }: ItemHandler<Item>): Promise<Item[]> => {
  try {
    const items: unknown = JSON.parse((await storage.getItem(key)) || '[]')
    return isArray(items) && items.every(isItem) ? items : []
  } catch (failure) {
    void log.error(`Retrieving ${key} from the storage failed`, failure)
    return []
  }
}

export const saveItems = async <Item>({ key }: ItemHandler<Item>, items: Item[]) => {
  try {
    await storage.setItem(key, JSON.stringify(items))
  } catch (failure) {
    void log.error(`Writing ${key} to the storage failed`, failure)
  }
}
