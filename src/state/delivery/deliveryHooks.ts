import { useStore } from '../store/useStore'

export const useSelectedDelivery = () => useStore((state) => state.selectedDelivery)
/** @public Takes back a chosen pickup point that has closed. The checkout does it with all its choices. */
export const useValidateSelectedDelivery = () => useStore((state) => state.validateSelectedDelivery)

export const useDeliveryTypesData = () => useStore((state) => state.deliveryTypes.data)
/** @public For a mark of loading beside the deliveries. */
export const useDeliveryTypesIsValidating = () => useStore((state) => state.deliveryTypes.isValidating)
/** @public For a list of deliveries outside the checkout, which reads all its choices anew at once. */
export const useDeliveryTypesRefresh = () => useStore((state) => state.deliveryTypes.refresh)
export const useSelectDeliveryType = () => useStore((state) => state.deliveryTypes.select)

export const usePostOfficesData = () => useStore((state) => state.postOffices.data)
export const usePostOfficesRefresh = () => useStore((state) => state.postOffices.refresh)
export const useSelectPostOffice = () => useStore((state) => state.postOffices.select)
