import type { ComponentType } from 'react'
import { createLatePart } from '@/components/page/createLatePart'
import { noop } from '@/core/presence'

/** `preload` starts what the page will need, before it is drawn. A failure shows when the page is opened. */
export type Page<Props> = ComponentType<Props> & { preload?(params?: object): void }

/** A page whose code is loaded when it is first opened. */
export const createPage = <Props extends object>(load: () => Promise<Page<Props>>): Page<Props> => {
  const LatePage = createLatePart<Props, Page<Props>>(load)
  return Object.assign(LatePage, {
    preload: (params?: object) => {
      LatePage.load().then((page) => page.preload?.(params), noop)
    },
  })
}
