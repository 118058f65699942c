import { useStore } from '../store/useStore'

export const useSelectedDelivery = () => useStore((state) => state.selectedDelivery)
/** @public Unused so far. Takes back a chosen pickup point that has closed. */
export const useValidateSelectedDelivery = () => useStore((state) => state.validateSelectedDelivery)

export const useDeliveryTypesData = () => useStore((state) => state.deliveryTypes.data)
/** @public Unused so far. */
export const useDeliveryTypesIsValidating = () => useStore((state) => state.deliveryTypes.isValidating)
/** @public Unused so far. */
export const useDeliveryTypesRefresh = () => useStore((state) => state.deliveryTypes.refresh)
export const useSelectDeliveryType = () => useStore((state) => state.deliveryTypes.select)

export const usePostOfficesData = () => useStore((state) => state.postOffices.data)
export const usePostOfficesRefresh = () => useStore((state) => state.postOffices.refresh)
export const useSelectPostOffice = () => useStore((state) => state.postOffices.select)
