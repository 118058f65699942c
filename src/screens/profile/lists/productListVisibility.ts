import type { ProductListVisibility, UserProductList } from '@/api/records/userList'
import { IconEyeCrossed, IconLock, IconLockOpen } from '@/components/icons/icons'
import type { SelectboxOption } from '@/components/inputs/Selectbox'

/** Who may see a product list. */
export const VISIBILITY_ITEMS = {
  PRIVATE: {
    label: 'Soukromý',
    helpText: 'Soukromý seznam nelze sdílet, vidíte jej pouze vy.',
    LeftIcon: IconLock,
  },
  PUBLIC: {
    label: 'Veřejný',
    helpText: 'Veřejný seznam lze sdílet a je dostupný pro ostatní uživatele.',
    LeftIcon: IconLockOpen,
  },
  HIDDEN: {
    label: 'Skrytý',
    helpText: 'Skrytý seznam vidíte pouze vy a uživatelé, kterým ho budete sdílet.',
    LeftIcon: IconEyeCrossed,
  },
} satisfies Record<ProductListVisibility, SelectboxOption>

export const checkIsProductListVisibility = (value: unknown): value is ProductListVisibility =>
  Object.keys(VISIBILITY_ITEMS).includes(String(value))

/** None for a visibility that this version does not know. */
export const getListVariantIcon = ({ visibility }: Pick<UserProductList, 'visibility'>) =>
  checkIsProductListVisibility(visibility) ? VISIBILITY_ITEMS[visibility].LeftIcon : undefined

/** A visibility that this version does not know counts as private, which is the safest. */
export const getProductListVisibility = (value: unknown) => (checkIsProductListVisibility(value) ? value : 'PRIVATE')

/** The choices with the present one at the top. */
export const orderVisibilityItems = (first: ProductListVisibility) => ({
  [first]: VISIBILITY_ITEMS[first],
  ...VISIBILITY_ITEMS,
})
