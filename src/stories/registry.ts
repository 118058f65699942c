import type { ReactElement } from 'react'

/** The stories of one group by name. Each is drawn as a component of its own, so it may keep state with hooks. */
export type Stories = Record<string, () => ReactElement>

export type StoryLoader = () => Promise<{ stories: Stories }>

/** Group title → its stories, loaded when the group is opened. A group's file exports `stories`. */
export const STORY_GROUPS: Record<string, StoryLoader> = {
  Account: () => import('./account.stories'),
  Basket: () => import('./basket.stories'),
  Button: () => import('./Button.stories'),
  Community: () => import('./community.stories'),
  Inputs: () => import('./Inputs.stories'),
  Lists: () => import('./Lists.stories'),
  Magazine: () => import('./magazine.stories'),
  Notices: () => import('./Notices.stories'),
  Modal: () => import('./Modal.stories'),
  Order: () => import('./order.stories'),
  Pages: () => import('./Pages.stories'),
  Pickup: () => import('./pickup.stories'),
  Product: () => import('./product.stories'),
  ThemeColors: () => import('./ThemeColors.stories'),
  Typography: () => import('./Typography.stories'),
}
