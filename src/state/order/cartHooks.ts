import { useStore } from '../store/useStore'

export const useClearAllCart = () => useStore((state) => state.cart.clearAllCart)
