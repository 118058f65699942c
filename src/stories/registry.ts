import type { ComponentType, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { accountStories } from './account.stories'
import { afterSalesStories } from './afterSales.stories'
import { basketStories } from './basket.stories'
import { controlStories } from './controls.stories'
import { detailStories } from './detail.stories'
import { discussionStories } from './discussions.stories'
import type { FrameProps } from './frames'
import { homeStories } from './home.stories'
import { layoutStories } from './layout.stories'
import { listStories } from './lists.stories'
import { orderStories } from './orders.stories'
import { pickupStories } from './pickup.stories'
import { productStories } from './products.stories'
import { questionStories } from './questions.stories'
import { returnStories } from './returns.stories'
import { reviewStories } from './reviews.stories'
import { TITLES, type Title } from './TITLES'

// To add a story, give it a row in its group, in the file of its area; to add a group, give it a row there with its title,
// frame and stories, and its title a place in TITLES. A new area is a file with such a list, named in AREAS. Rows with the
// same title make one group. What a story calls back is shown with `Popup`, or listed below it with `action(name)`.

export type StoryGroup = {
  title: Title
  frame: ComponentType<FrameProps>
  /** Laid over the frame's own. */
  style?: StyleProp<ViewStyle>
  /** Whether the frame's line names neither group nor story. */
  isUnnamed?: true
  /** Each is a component of its own that starts afresh whenever it is opened. */
  stories: Record<string, () => ReactNode>
}

const AREAS = [
  homeStories,
  layoutStories,
  controlStories,
  listStories,
  productStories,
  detailStories,
  basketStories,
  pickupStories,
  accountStories,
  orderStories,
  afterSalesStories,
  returnStories,
  discussionStories,
  reviewStories,
  questionStories,
]

const ROWS = AREAS.flat()

/** All stories in the order of the list. */
export const STORIES = TITLES.flatMap((title) =>
  ROWS.filter((group) => group.title === title).flatMap((group) =>
    Object.entries(group.stories).map(([name, story]) => ({ ...group, name, story })),
  ),
)
