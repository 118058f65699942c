import type { ReactNode } from 'react'
import { createLatePart } from '@/components/page/createLatePart'
import { noop } from '@/core/presence'

/** `preload` starts what the page will need, before it is drawn. A failure shows when the page is opened. */
export type Page<Props> = ((props: Props) => ReactNode) & { preload?(params?: object): void }

type PropsOf<Component> = Component extends (props: infer Props extends object) => ReactNode ? Props : never

/** A page whose code is loaded when it is first opened. What nearly everybody opens from it is loaded right after it. */
export const createPage = <Module, Name extends keyof Module>(
  load: () => Promise<Module>,
  name: Name,
  next?: { preload?(): void },
): Page<PropsOf<Module[Name]>> => {
  type Props = PropsOf<Module[Name]>

  const LatePage = createLatePart<Props, Page<Props>>(async () => {
    const module = await load()
    next?.preload?.()
    return module[name] as Page<Props>
  })
  return Object.assign(LatePage, {
    preload: (params?: object) => {
      LatePage.load().then((page) => page.preload?.(params), noop)
    },
  })
}
