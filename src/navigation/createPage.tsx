import { type ComponentType, useEffect, useState } from 'react'
import { noop } from '@/core/presence'

/** `preload` starts what the page will need, before it is drawn. A failure shows when the page is opened. */
export type Page<Props> = ComponentType<Props> & { preload?(params?: object): void }

type Source<Props> = { loadedPage?: Page<Props>; load: () => Promise<Page<Props>> }

const LatePage = <Props extends object>({ source, props }: { source: Source<Props>; props: Props }) => {
  const [LoadedPage, setLoadedPage] = useState(() => source.loadedPage)
  const [failure, setFailure] = useState<unknown>()

  useEffect(() => {
    source.load().then((page) => setLoadedPage(() => page), setFailure)
  }, [source])

  if (failure) throw failure
  return LoadedPage ? <LoadedPage {...props} /> : null
}

/**
 * A page whose code is loaded when it is first opened. Once it is there it is drawn at once: React's own `lazy` would hold
 * it back for a third of a second. When it cannot be loaded, drawing the page anew tries again.
 */
export const createPage = <Props extends object>(load: () => Promise<Page<Props>>): Page<Props> => {
  let loading: Promise<Page<Props>> | undefined

  const source: Source<Props> = {
    load: () => {
      loading ??= load().then(
        (page) => {
          source.loadedPage = page
          return page
        },
        (failure) => {
          loading = undefined
          throw failure
        },
      )
      return loading
    },
  }

  // biome-ignore lint/correctness/noComponentHookFactories: made once, while the table of routes loads
  const Loader = (props: Props) => <LatePage source={source} props={props} />
  Loader.preload = (params?: object) => {
    source.load().then((page) => page.preload?.(params), noop)
  }
  return Loader
}
