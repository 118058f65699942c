import { type ReactNode, useEffect, useState } from 'react'
import { createCtx } from '@/core/createCtx'
import {
  type BrowsedProduct,
  getItemFromStorage,
  handleAdding,
  type ItemHandler,
  ItemHandlers,
  type SearchedPhrase,
  saveItems,
} from './historyStorage'

type HistoryState = {
  /** Newest first, as are the phrases. */
  lastBrowsedProducts: BrowsedProduct[]
  lastSearchedPhrases: SearchedPhrase[]
}

type HistoryActions = {
  addToBrowsedProducts: (product: BrowsedProduct) => void
  addToSearchedPhrases: (phrase: SearchedPhrase) => void
}

const [useHistoryState, StateProvider] = createCtx<HistoryState>()
const [useHistoryAction, ActionProvider] = createCtx<HistoryActions>()

export { useHistoryAction, useHistoryState }

const openHistory = <Item extends { id: string }>(handler: ItemHandler<Item>, show: (items: Item[]) => void) => {
  let latest: Promise<Item[]> | undefined

  const readAndShow = async () => {
    const items = await getItemFromStorage(handler)
    show(items)
    return items
  }
  const load = () => {
    latest ??= readAndShow()
    return latest
  }
  const addAndShow = async (item: Item, before: Promise<Item[]>) => {
    const items = handleAdding(item, await before)
    show(items)
    void saveItems(handler, items)
    return items
  }
  // Each item waits for the one before it, and the first for the stored list: nothing that comes early is lost.
  const add = (item: Item) => {
    latest = addAndShow(item, load())
  }

  return { load, add }
}

const useHistory = <Item extends { id: string }>(handler: ItemHandler<Item>) => {
  const [items, setItems] = useState<Item[]>([])
  const [{ load, add }] = useState(() => openHistory(handler, setItems))

  useEffect(() => void load(), [load])

  return [items, add] as const
}

/** What the customer looked for and looked at last. It is kept on the device only. */
export const HistoryProvider = ({ children }: { children: ReactNode }) => {
  const [lastSearchedPhrases, addToSearchedPhrases] = useHistory(ItemHandlers.phrase)
  const [lastBrowsedProducts, addToBrowsedProducts] = useHistory(ItemHandlers.product)

  return (
    <ActionProvider value={{ addToBrowsedProducts, addToSearchedPhrases }}>
      <StateProvider value={{ lastBrowsedProducts, lastSearchedPhrases }}>{children}</StateProvider>
    </ActionProvider>
  )
}
