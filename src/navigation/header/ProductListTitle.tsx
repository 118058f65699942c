import { useProductList } from '@/screens/profile/lists/productLists'
import { HeaderTitle } from './HeaderTitle'

/** The page may have been opened before the list got another name. */
export const ProductListTitle = ({ listId, title }: { listId: string; title?: string }) => (
  <HeaderTitle title={useProductList(listId)?.title || title || 'Uživatelský seznam'} />
)
