import { type ComponentType, type ReactNode, use } from 'react'
import { noop } from '@/core/presence'

/** `preload` fetches the page's chunk before anybody opens it; a failure shows when the page is opened. */
export type LoadedPage<Props> = ((props: Props) => ReactNode) & { preload: () => void }

/**
 * Pages that come in one chunk. Unlike pages loaded one by one, each that is opened after the first is there at once:
 * React holds back whatever it had to replace by a blank page for a third of a second.
 */
export const createPages = <Pages extends object>(load: () => Promise<Pages>) => {
  let loading: Promise<Pages> | undefined
  let loaded: Pages | undefined

  const loadOnce = () => {
    loading ??= load().then(
      (pages) => {
        loaded = pages
        return pages
      },
      (failure) => {
        loading = undefined
        throw failure
      },
    )
    return loading
  }

  return <Props extends object>(choose: (pages: Pages) => ComponentType<Props>): LoadedPage<Props> => {
    // biome-ignore lint/correctness/noComponentHookFactories: made once, while the table of routes loads
    const Page = (props: Props) => {
      const Chosen = choose(loaded ?? use(loadOnce()))
      return <Chosen {...props} />
    }
    return Object.assign(Page, { preload: () => void loadOnce().catch(noop) })
  }
}
