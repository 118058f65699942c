import { getRecords } from '@/api/getRecords'
import { mergeEdit } from '@/core/texts'

// For `sendChange` and `showAccepted`: changes of an answer that holds a list.

type Holder<Item> = { items: Item[] }

export const addItem =
  <Item extends { id: string }>(item: Item) =>
  <List extends Holder<Item>>(list: List): List => {
    const items = getRecords(list.items)
    return items.some(({ id }) => id === item.id) ? list : { ...list, items: [...items, item] }
  }

export const dropItems =
  <Item>(isDropped: (item: Item) => boolean) =>
  <List extends Holder<Item>>(list: List): List => ({
    ...list,
    items: getRecords(list.items).filter((item) => !isDropped(item)),
  })

/** Gives nothing where the record is gone, or was changed by somebody else since. */
export const editItem =
  <Item extends { id: string }>(before: Item, edited: Item) =>
  <List extends Holder<Item>>(list: List): List | undefined => {
    const items = getRecords(list.items)
    const newest = items.find(({ id }) => id === before.id)
    const merged = newest && mergeEdit(newest, before, edited)
    return merged && { ...list, items: items.map((item) => (item === newest ? merged : item)) }
  }
