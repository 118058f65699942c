import type { StoreState } from '../store/SliceBuilder'
import { getOrderOwner, getOrderSession } from './orderOwner'

/** An older build kept no more of an unanswered order than a mark, which it took away with the session. */
export const upgradeSentOrder = (state: StoreState): StoreState => {
  const { isUnanswered, ...orderNote }: StoreState['orderNote'] & { isUnanswered?: unknown } = state.orderNote
  if (isUnanswered !== true) {
    return { ...state, orderNote }
  }
  const record = {
    ...getOrderOwner(state),
    session: getOrderSession(state),
    sentAt: 0,
    content: '',
    total: 0,
    payTypeId: '',
  }
  return { ...state, orderNote, sentOrder: { ...state.sentOrder, record } }
}
