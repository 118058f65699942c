import { useStore } from '../store/useStore'

export const usePayTypeData = () => useStore((state) => state.payTypes.data)
export const usePayTypeDataIsValidating = () => useStore((state) => state.payTypes.isValidating)
export const usePayTypesSelect = () => useStore((state) => state.payTypes.select)
export const usePayTypesRefresh = () => useStore((state) => state.payTypes.refresh)
export const useSelectedPayType = () => useStore((state) => state.payTypes.selectedPayType)
