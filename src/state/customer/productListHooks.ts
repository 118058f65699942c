import { useStore } from '../store/useStore'

export const useDeleteUserProductList = () => useStore((state) => state.userProductList.deleteUserProductList)
export const useModifyUserProductList = () => useStore((state) => state.userProductList.modifyUserProductList)
