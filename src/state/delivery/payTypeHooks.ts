import { useStore } from '../store/useStore'

export const usePayTypeData = () => useStore((state) => state.payTypes.data)
/** @public Unused so far. */
export const usePayTypeDataIsValidating = () => useStore((state) => state.payTypes.isValidating)
export const usePayTypesSelect = () => useStore((state) => state.payTypes.select)
/** @public Unused so far. */
export const usePayTypesRefresh = () => useStore((state) => state.payTypes.refresh)
export const useSelectedPayType = () => useStore((state) => state.payTypes.selectedPayType)
