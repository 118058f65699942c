import { useStore } from '../store/useStore'

export const usePayTypeData = () => useStore((state) => state.payTypes.data)
/** @public For a mark of loading beside the payments. */
export const usePayTypeDataIsValidating = () => useStore((state) => state.payTypes.isValidating)
export const usePayTypesSelect = () => useStore((state) => state.payTypes.select)
/** @public For a list of payments outside the checkout, which reads all its choices anew at once. */
export const usePayTypesRefresh = () => useStore((state) => state.payTypes.refresh)
export const useSelectedPayType = () => useStore((state) => state.payTypes.selectedPayType)
