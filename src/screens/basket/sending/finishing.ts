import { create } from 'zustand'
import { isOrderOwner, type OrderOwner } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'

/** The customer whose order is being finished, from the press to the thank-you page. Not stored: a restart ends it. */
const useFinishing = create<{ owner?: OrderOwner }>()(() => ({}))

export const isFinishingOrder = () => {
  const { owner } = useFinishing.getState()
  return !!owner && isOrderOwner(useStore.getState(), owner)
}

/** Gives a function that ends it, unless somebody else has signed in and is finishing an order of his own. */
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
