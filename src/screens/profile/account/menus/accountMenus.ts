import {
  IconAssembly,
  IconBasket,
  IconCog,
  IconCoins,
  IconComment,
  IconDarkMode,
  IconDocs,
  IconMobile,
  IconNotepad,
  IconPackage,
  IconPost,
  IconShield,
  IconStore,
  IconTruck,
} from '@/components/icons/icons'
import type { MenuItemProps } from '@/components/lists/MenuItems'

/** What a page adds to a row: where it leads, and its count. */
export type MenuAction = Pick<MenuItemProps, 'onPress' | 'badge' | 'type'>
export type MenuActions<Key extends string> = Record<Key, MenuAction>

type MenuRow = Pick<MenuItemProps, 'title' | 'Icon' | 'badge' | 'testID'>

/** The rows stand in the order of the table. What the table says of a row wins over the page's action. */
const createMenu =
  <Key extends string>(rows: Record<Key, MenuRow>) =>
  (actions: MenuActions<NoInfer<Key>>): MenuItemProps[] =>
    (Object.keys(rows) as Key[]).map((key) => ({ ...actions[key], ...rows[key] }))

export const myRyxMenuItems = {
  orders: { title: 'Objednávky', Icon: IconPackage, testID: 'testIDOrdersInMyRyx' },
  'my-purchases': { title: 'Moje nákupy', Icon: IconBasket, badge: 'arrow', testID: 'testIDPurchasesInMyRyx' },
  complaintsMenu: { title: 'Reklamace', Icon: IconAssembly },
  'my-content': { title: 'Můj obsah', Icon: IconNotepad, badge: 'arrow' },
  'bonus-club': { title: 'RYX.Klub', Icon: IconCoins },
  settings: { title: 'Nastavení', Icon: IconCog, badge: 'arrow' },
  privacy: { title: 'Soukromí', Icon: IconShield, badge: 'arrow' },
}
export const getMyRyxMenuItems = createMenu(myRyxMenuItems)

const SHOP_ROWS = {
  offices: { title: 'Seznam poboček', Icon: IconStore, badge: 'arrow' },
  delivery_and_payment: { title: 'Doprava a platba', Icon: IconTruck, badge: 'external' },
  terms: { title: 'Obchodní podmínky', Icon: IconDocs, badge: 'external' },
  contacts: { title: 'Kontakty', Icon: IconPost, badge: 'external' },
}
const DARK_MODE_ROW = { title: 'Tmavý režim', Icon: IconDarkMode, badge: 'arrow' }
const ABOUT_ROW = { title: 'O aplikaci', Icon: IconMobile, badge: 'arrow' }

export const infoItems = {
  ...SHOP_ROWS,
  techQuestions: { title: 'Technický dotaz', Icon: IconComment, badge: 'arrow' },
  DarkModePage: DARK_MODE_ROW,
  about: ABOUT_ROW,
}
export const getInfoMenuItemsForActions = createMenu(infoItems)

export const getUnauthorizedInfoMenuItemsForActions = createMenu({
  ...SHOP_ROWS,
  DarkModePage: DARK_MODE_ROW,
  about: { ...ABOUT_ROW, testID: 'testIDAboutInMyRyx' },
})

export const myRyxContentItems = {
  favorites: { title: 'Oblíbené produkty' },
  compares: { title: 'Porovnání produktů' },
  'user-product-lists': { title: 'Moje seznamy produktů' },
  watchdogs: { title: 'Hlídání cen a novinek' },
  reviews: { title: 'Recenze' },
  discussionContributions: { title: 'Komentáře' },
}
export const getMyRyxContentMenuItems = createMenu(myRyxContentItems)

export const myRyxMyPurchasesItems = {
  invoices: { title: 'Faktury' },
  'delivery-notes': { title: 'Dodací listy' },
  insurances: { title: 'Pojistné smlouvy' },
  vouchers: { title: 'Kupóny', testID: 'testIDVouchersInMyRyx' },
}
export const getMyRyxMyPurchasesMenuItems = createMenu(myRyxMyPurchasesItems)

export const myRyxSettingsItems = {
  'billing-addresses': { title: 'Registrační údaje' },
  'shipping-addresses': { title: 'Doručovací adresy' },
  'additional-settings': { title: 'Další nastavení' },
}
export const getMyRyxSettingsMenuItems = createMenu(myRyxSettingsItems)

export const myRyxPrivacyItems = {
  principles: { title: 'Principy ochrany soukromí', badge: 'external' },
  protection: { title: 'Ochrana osobních údajů zákazníků', badge: 'external' },
  'personal-data': { title: 'Správa osobních údajů' },
}
export const getMyRyxPrivacyMenuItems = createMenu(myRyxPrivacyItems)

export const getMyRyxComplaintMenuItems = createMenu({
  complaintProductListPage: { title: 'Nová reklamace' },
  complaintList: { title: 'Založené reklamace' },
})
