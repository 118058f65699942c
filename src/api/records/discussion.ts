import type { ProductListItem } from './product'

/** One thread as the list of a product or an article gives it. */
export type DiscussionThreadRecord = {
  /** Also the id of the post that opens the thread. */
  id: string
  title: string
  content: string
  alias: string
  avatar?: string
  createdDate: number | string
  /** Replies, without the opening post. */
  rowsCount: number
  answerRequested: boolean
  authorEmployee: boolean
  authorPlim: boolean
  product?: { name: string }
}

/** The opening post, or a reply, with its own replies nested to any depth. */
export type DiscussionPostRecord = {
  id: string
  threadId: string
  /** Absent on the opening post. */
  parentId?: string
  title?: string
  content?: string
  alias: string | null
  avatar?: string | null
  createdDate: number | string
  /** The customer's own post. */
  editable: boolean
  answerRequested?: boolean
  /** The post was deleted; a post without this mark is not drawn either. */
  disabled?: boolean
  disabledParent?: boolean
  authorEmployee: boolean
  authorPlim: boolean
  children: DiscussionPostRecord[]
}

export type NewThreadBody = {
  title: string
  content: string
  answerRequested: boolean
  /** The product or the article. */
  stockItemId: string
}

export type DiscussionPostBody = {
  content: string
  answerRequested: boolean
  threadId: string
  /** The answered post, or the thread itself. */
  parentId: string
}

export type DiscussionPostEditBody = {
  id: string
  content: string
  answerRequested?: boolean
}

export type DiscussionPostDisableBody = { id: string }

export type DiscussionReportBody = {
  changeCause: string
  message: string
  email: string
}

/** A thread in which the customer took part. */
export type DiscussionContributionRecord = {
  id: string
  title: string
  rowsCount: number
  lastReaction?: number
  product?: Pick<ProductListItem, 'id' | 'name' | 'thumbUrl' | 'normalPrice'>
  article?: { id: string; title: string; pictureUrl: string }
}
