import { useStore } from './useStore'

export const useClearAllCart = () => useStore((state) => state.cart.clearAllCart)
