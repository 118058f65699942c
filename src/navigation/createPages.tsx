import { type ComponentType, use } from 'react'

/**
 * Pages that come in one chunk. Unlike pages loaded one by one, each that is opened after the first is there at once:
 * React holds back whatever it had to replace by a blank page for a third of a second.
 */
export const createPages = <Pages extends object>(load: () => Promise<Pages>) => {
  let loading: Promise<Pages> | undefined

  const loadOnce = () => {
    loading ??= load().catch((failure) => {
      loading = undefined
      throw failure
    })
    return loading
  }

  const choosePage = <Props extends object>(choose: (pages: Pages) => ComponentType<Props>) =>
    // biome-ignore lint/correctness/noComponentHookFactories: made once, while the table of routes loads
    function LoadedPage(props: Props) {
      const Page = choose(use(loadOnce()))
      return <Page {...props} />
    }

  return Object.assign(choosePage, { preload: loadOnce })
}
