import { useStore } from './useStore'

export const useHydration = () => useStore((state) => state.isHydrated)
