import { create } from 'zustand'
import { isOrderOwner, type OrderOwner } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'

/** Whose order is on its way from the press to the thank-you page. It never outlives the application. */
const useFinishing = create<{ owner?: OrderOwner }>()(() => ({}))

export const isFinishingOrder = () => {
  const { owner } = useFinishing.getState()
  return !!owner && isOrderOwner(useStore.getState(), owner)
}

/** Gives what ends it. Whoever has signed in meanwhile may be finishing an order of his own. */
export const startFinishing = (owner: OrderOwner) => {
  useFinishing.setState({ owner })
  return () => {
    if (useFinishing.getState().owner === owner) {
      useFinishing.setState({ owner: undefined })
    }
  }
}

export const useIsFinishingOrder = () => {
  const { owner } = useFinishing()
  return useStore((state) => !!owner && isOrderOwner(state, owner))
}
