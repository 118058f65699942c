import { type ComponentType, use } from 'react'
import { noop } from '@/core/presence'

/** `preload` starts what the page will need, before it is drawn. A failure shows when the page is opened. */
export type Page<Props> = ComponentType<Props> & { preload?(params?: object): void }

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

  return <Props extends object>(choose: (pages: Pages) => Page<Props>): Page<Props> => {
    // biome-ignore lint/correctness/noComponentHookFactories: made once, while the table of routes loads
    const Loader = (props: Props) => {
      const Chosen = choose(loaded ?? use(loadOnce()))
      return <Chosen {...props} />
    }
    Loader.preload = (params?: object) => {
      loadOnce().then((pages) => choose(pages).preload?.(params), noop)
    }
    return Loader
  }
}
