import { type ComponentType, use } from 'react'
import { noop } from '@/core/presence'

/** `preload` starts what the page will need, before it is drawn. A failure shows when the page is opened. */
export type Page<Props> = ComponentType<Props> & { preload?(params?: object): void }

/**
 * A page whose code is loaded when it is first opened. Once it is there it is drawn at once: React's own `lazy` would hold
 * it back for a third of a second.
 */
export const createPage = <Props extends object>(load: () => Promise<Page<Props>>): Page<Props> => {
  let loading: Promise<Page<Props>> | undefined
  let LoadedPage: Page<Props> | undefined

  const loadOnce = () => {
    loading ??= load().then(
      (page) => {
        LoadedPage = page
        return page
      },
      (failure) => {
        loading = undefined
        throw failure
      },
    )
    return loading
  }

  // biome-ignore lint/correctness/noComponentHookFactories: made once, while the table of routes loads
  const Loader = (props: Props) => {
    const Chosen = LoadedPage ?? use(loadOnce())
    return <Chosen {...props} />
  }
  Loader.preload = (params?: object) => {
    loadOnce().then((page) => page.preload?.(params), noop)
  }
  return Loader
}
