/** For what is shown one after the other: the first item is the shown one. Fits `useSyncExternalStore`. */
export const createWaitingLine = <Item>() => {
  let waiting: Item[] = []
  const listeners = new Set<() => void>()

  const change = (next: Item[]) => {
    waiting = next
    for (const listener of listeners) listener()
  }

  return {
    getFirst: () => waiting[0],
    add: (item: Item) => change([...waiting, item]),
    clear: () => change([]),
    removeFirst: () => change(waiting.slice(1)),
    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
  }
}
