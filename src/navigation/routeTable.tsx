import { IconMagnifier } from '@/components/icons/icons'
import { HeaderClearBasketAllIcon } from '@/screens/basket/HeaderClearBasketAllIcon'
import { HeaderGeoLocationIcon } from '@/screens/basket/HeaderGeoLocationIcon'
import { HeaderMapIcon } from '@/screens/basket/HeaderMapIcon'
import {
  HeaderResetCategoryFiltersText,
  HeaderResetCategoryFilterValuesText,
} from '@/screens/catalogue/HeaderResetFilters'
import * as catalogue from '@/screens/catalogue/pages'
import { HeaderRemoveReview } from '@/screens/community/HeaderRemoveReview'
import { ReturnHomeIcon } from '@/screens/orders/ReturnHomeIcon'
import { DeleteAddressIcon } from '@/screens/profile/DeleteAddressIcon'
import { HeaderRemoveAllCompares } from '@/screens/profile/HeaderRemoveAllCompares'
import { ModifyUserListIcon } from '@/screens/profile/ModifyUserListIcon'
import { CATEGORY_SALES_TITLE_NAME } from '@/shop/category/salesCategory'
import { HeaderIcon } from '@/shop/header/HeaderIcon'
import { HeaderText } from '@/shop/header/HeaderText'
import { colors } from '@/theme/tokens'
import { createPage, type Page } from './createPage'
import { HeaderTitle } from './header/HeaderTitle'
import {
  back,
  basket,
  bell,
  closingLogo,
  emptySlot,
  filterBack,
  type HeaderCell,
  home,
  leftLogo,
  leftLogoWithBack,
  magazineBack,
  magazineBasket,
  magazineBell,
  magazineLogo,
  none,
  replacingBasket,
  search,
  shopLogo,
  tools,
  welcome,
  whiteBack,
} from './header/headerCells'
import type { RootStackParamList, RouteName, ScreenProps, TabParamList } from './routes'

/** The stack, or the group of a stack, that declares a route. */
export type Place =
  | 'root'
  | 'modal'
  | 'basket'
  | 'product'
  | 'signIn'
  | 'home'
  | 'category'
  | 'magazine'
  | 'search'
  | 'customer'
  | 'guest'
  | 'account'

type ScreenName = Exclude<RouteName, keyof TabParamList | 'RootTabNavigator'>

/** Names the record that a page shows: another one in the same place starts afresh. */
type RecordOf<Name extends RouteName> = (params: RootStackParamList[Name]) => string | null | undefined

type RouteRow<Name extends RouteName> = (undefined extends RootStackParamList[Name]
  ? { recordOf?: RecordOf<Name> }
  : { recordOf: RecordOf<Name> }) & {
  in: Place
  left: HeaderCell<Name>
  /** A text, or what stands in its place. */
  title: string | HeaderCell<Name>
  right: HeaderCell<Name>
  /** Absent while the page is still to come. */
  screen?: Page<ScreenProps<Name>>
  /** The magazine's red header, or none at all; the header of its stack unless given. */
  header?: 'magazine' | 'none'
}

const filterListTitle: HeaderCell<'CategoryFilterList' | 'CategorySalesFilterList'> = ({ route }) => (
  <HeaderTitle title={route.params.categoryFilter?.name ?? 'Filtrování'} />
)

const byId = ({ id }: { id: string }) => id
const byItem = ({ item }: { item: { id: string } }) => item.id
const byProduct = ({ product }: { product: { id: string } }) => product.id
const byProductId = ({ productId }: { productId: string }) => productId
const byThread = ({ threadId }: { threadId: string }) => threadId
const byComment = ({ threadInfo }: { threadInfo: { id: string } }) => threadInfo.id
const byFilter = ({ category, filterId }: { category: { id: string }; filterId: string }) =>
  `${category.id} ${filterId}`
const byOrder = ({ order }: { order: { id: string } }) => order.id
const byReview = ({ reviewId }: { reviewId: string }) => reviewId

/** Every page of the application: where it lives and what its header shows. A new page is a new row. */
export const ROUTES: { [Name in ScreenName]: RouteRow<Name> } = {
  RootOffice: {
    in: 'root',
    left: back,
    title: 'Seznam poboček',
    right: ({ navigation }) => <HeaderMapIcon onPress={() => navigation.navigate('RootPickupPointsMap')} />,
  },
  RootOfficeDetail: { in: 'root', recordOf: byId, left: back, title: 'Detail pobočky', right: basket },
  RootNotification: {
    in: 'root',
    left: back,
    title: 'Moje oznámení',
    right: emptySlot,
    screen: createPage(() => import('@/screens/home/NotificationPage').then((module) => module.NotificationPage)),
  },
  RootPickupPointsList: {
    in: 'root',
    left: back,
    title: 'Osobní odběr',
    right: ({ navigation }) => <HeaderMapIcon onPress={() => navigation.navigate('RootPickupPointsMap')} />,
  },
  RootPickupPointsMap: {
    in: 'root',
    left: back,
    title: 'Mapa',
    right: () => <HeaderGeoLocationIcon />,
  },
  RootThankYou: {
    in: 'root',
    recordOf: ({ orderId }) => orderId,
    left: emptySlot,
    title: 'Nová objednávka',
    right: home,
  },
  RootCatalogue: {
    in: 'root',
    left: bell,
    title: shopLogo,
    right: basket,
    screen: createPage(() => import('@/stories/CataloguePage').then((module) => module.CataloguePage)),
  },
  RootBillingAddress: { in: 'root', left: back, title: 'Upravit údaje', right: basket },
  RootDiscussions: { in: 'root', recordOf: byId, left: back, title: 'Diskuze', right: none },
  RootNewProductDiscussion: { in: 'root', recordOf: byProduct, left: back, title: 'Přidat nové téma', right: none },
  RootDiscussionsThread: { in: 'root', recordOf: byThread, left: back, title: 'Detail diskuze', right: none },
  RootAddCommentDiscussion: { in: 'root', recordOf: byComment, left: back, title: 'Odpověď', right: none },
  RootDiscussionsReport: {
    in: 'root',
    recordOf: ({ documentId }) => documentId,
    left: back,
    title: 'Upozornit na nevhodný obsah',
    right: none,
  },
  RootEditCommentDiscussion: { in: 'root', recordOf: byComment, left: back, title: 'Upravit komentář', right: none },
  RootMagDiscussions: {
    in: 'root',
    recordOf: byId,
    header: 'magazine',
    left: whiteBack,
    title: 'Diskuze',
    right: none,
  },
  RootMagDiscussionsThread: {
    in: 'root',
    recordOf: byThread,
    header: 'magazine',
    left: whiteBack,
    title: 'Detail diskuze',
    right: none,
  },
  RootMagAddCommentDiscussion: {
    in: 'root',
    recordOf: byComment,
    header: 'magazine',
    left: whiteBack,
    title: 'Odpověď',
    right: none,
  },
  RootMagEditCommentDiscussion: {
    in: 'root',
    recordOf: byComment,
    header: 'magazine',
    left: whiteBack,
    title: 'Upravit komentář',
    right: none,
  },

  AdBanner: { in: 'modal', left: back, title: closingLogo, right: basket },

  RootBasket: { in: 'basket', left: back, title: 'Košík', right: () => <HeaderClearBasketAllIcon /> },
  RootBasketPayAndPlace: { in: 'basket', left: back, title: 'Objednávka', right: emptySlot },
  RootBasketAddress: { in: 'basket', left: back, title: shopLogo, right: basket },
  RootBasketSale: { in: 'basket', left: back, title: 'Dárkový nebo slevový poukaz', right: emptySlot },
  RootOrderNote: {
    in: 'basket',
    recordOf: ({ customerCode }) => customerCode,
    left: back,
    title: 'Doplňující údaje k objednávce',
    right: emptySlot,
  },

  RootProductDetail: { in: 'product', recordOf: byItem, left: leftLogoWithBack, title: none, right: tools },
  RootAppleConfiguratorInquiry: {
    in: 'product',
    recordOf: byId,
    left: back,
    title: 'Poptávka konfigurace',
    right: basket,
  },
  NotAvailableWarningPage: { in: 'product', recordOf: byId, left: back, title: shopLogo, right: replacingBasket },
  PreBasketPage: { in: 'product', recordOf: byId, left: back, title: shopLogo, right: replacingBasket },
  RootProductWatchDog: { in: 'product', recordOf: byProductId, left: back, title: 'Hlídací pes', right: basket },
  RootProductAddToUserList: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Přidání do seznamu',
    right: emptySlot,
  },
  RootProductUpdateUserList: {
    in: 'product',
    recordOf: ({ productListId }) => productListId,
    left: back,
    title: 'Upravit seznam',
    right: emptySlot,
  },
  RootProductCreateUserList: { in: 'product', left: back, title: 'Vytvořit nový seznam', right: emptySlot },
  RootProductDetailDesc: {
    in: 'product',
    recordOf: ({ description }) => description,
    left: back,
    title: 'Popis produktu',
    right: basket,
  },
  RootProductDetailTechSpec: {
    in: 'product',
    recordOf: none,
    left: back,
    title: 'Technické parametry',
    right: emptySlot,
  },
  RootRelatedArticlesPage: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Související články',
    right: emptySlot,
  },
  RootProductDetailAvailability: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Dostupnost',
    right: emptySlot,
  },
  RootProductDetailRecommended: {
    in: 'product',
    recordOf: ({ productId, group }) => `${productId} ${group.name}`,
    left: back,
    title: ({ route }) => <HeaderTitle title={route.params.name ?? route.params.group.name ?? ''} />,
    right: basket,
  },
  RootProductDetailAddReview: {
    in: 'product',
    recordOf: byItem,
    left: back,
    title: 'Nová recenze k produktu',
    right: emptySlot,
  },
  RootProductReviews: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Hodnocení produktu',
    right: emptySlot,
  },
  RootProductPriceHistory: { in: 'product', recordOf: byProductId, left: back, title: 'Férová cena', right: basket },
  RootProductCompare: {
    in: 'product',
    left: back,
    title: 'Porovnání produktů',
    right: () => <HeaderRemoveAllCompares />,
  },
  RootFavorites: { in: 'product', left: back, title: 'Oblíbené produkty', right: basket },

  RootSignIn: { in: 'signIn', left: leftLogoWithBack, title: none, right: tools },
  RootSignUp: { in: 'signIn', left: back, title: 'Registrace uživatele', right: basket },

  Home: { in: 'home', left: welcome, title: none, right: tools },

  CategoryRedMenu: {
    in: 'category',
    left: leftLogo,
    title: none,
    right: tools,
    screen: catalogue.RedMenuPage,
  },
  CategoryDetailPage: {
    in: 'category',
    recordOf: ({ selectedCategory }) => selectedCategory.id,
    left: leftLogo,
    title: none,
    right: tools,
    screen: catalogue.CategoryDetailPage,
  },
  SpecCategoryList: {
    in: 'category',
    recordOf: byId,
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: catalogue.CategoryPage,
  },
  CategoryFilter: {
    in: 'category',
    recordOf: byId,
    left: filterBack,
    title: 'Filtrování',
    right: ({ route }) => <HeaderResetCategoryFiltersText categoryId={route.params.id} />,
    screen: catalogue.CategoryFilterPage,
  },
  CategoryFilterList: {
    in: 'category',
    recordOf: byFilter,
    left: back,
    title: filterListTitle,
    right: ({ route }) => <HeaderResetCategoryFilterValuesText filterId={route.params.filterId} />,
    screen: catalogue.CategoryFilterListPage,
  },
  CategorySalesMenuList: {
    in: 'category',
    left: back,
    title: CATEGORY_SALES_TITLE_NAME,
    right: basket,
    screen: catalogue.CategorySalesMenuPage,
  },
  CategorySalesProductsList: {
    in: 'category',
    recordOf: (sale) => sale?.stickerSemanticUrl,
    left: back,
    title: ({ route }) => (
      <HeaderTitle title={route.params?.id ? (route.params.name ?? 'Kategorie') : 'Přehled kategorií'} />
    ),
    right: basket,
    screen: catalogue.CategorySalesProductsPage,
  },
  CategorySalesFilter: {
    in: 'category',
    recordOf: byId,
    left: filterBack,
    title: 'Filtrování',
    right: basket,
    screen: catalogue.CategoryFilterPage,
  },
  CategorySalesFilterList: {
    in: 'category',
    recordOf: byFilter,
    left: back,
    title: filterListTitle,
    right: basket,
    screen: catalogue.CategoryFilterListPage,
  },

  PlimMag: { in: 'magazine', left: magazineBell, title: magazineLogo, right: magazineBasket },
  RootArticleDetailWithArticle: {
    in: 'magazine',
    recordOf: ({ article }) => article.id,
    header: 'none',
    left: none,
    title: none,
    right: none,
  },
  ArticleDetailWithId: { in: 'magazine', recordOf: byId, header: 'none', left: none, title: none, right: none },
  TagPage: { in: 'magazine', recordOf: ({ tag }) => tag, left: whiteBack, title: magazineLogo, right: magazineBasket },
  PlimMagSubCategoryArticles: {
    in: 'magazine',
    recordOf: ({ category, subCategory }) => `${category} ${subCategory}`,
    left: whiteBack,
    title: magazineLogo,
    right: magazineBasket,
  },
  PlimMagRedMenuSubCategory: {
    in: 'magazine',
    recordOf: ({ category }) => category.title,
    left: magazineBack,
    title: ({ route }) => <HeaderTitle title={route.params.category.title} color={colors.white} />,
    right: magazineBasket,
  },

  Search: {
    in: 'search',
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/catalogue/search/SearchPage').then((module) => module.SearchPage)),
  },

  UserRyx: { in: 'customer', left: bell, title: 'Moje RYX', right: basket },
  UserFavorites: { in: 'customer', left: back, title: 'Oblíbené produkty', right: basket },
  DeliveryAddress: { in: 'customer', left: back, title: 'Doručovací adresy', right: emptySlot },
  ComplaintList: {
    in: 'customer',
    left: ({ navigation }) => <HeaderIcon onPress={() => navigation.navigate('ComplaintsMenu')} />,
    title: 'Založené reklamace',
    right: emptySlot,
  },
  Orders: { in: 'customer', left: back, title: 'Moje objednávky', right: emptySlot },
  BonusClub: { in: 'customer', left: back, title: 'RYX.Klub', right: basket },
  OrderDetail: { in: 'customer', recordOf: byOrder, left: back, title: 'Detail objednávky', right: emptySlot },
  OrderEdit: { in: 'customer', recordOf: byOrder, left: back, title: 'Úprava objednávky', right: emptySlot },
  Reviews: { in: 'customer', left: back, title: 'Recenze', right: basket },
  ReviewUpdate: {
    in: 'customer',
    recordOf: byReview,
    left: back,
    title: 'Editace recenze',
    right: ({ route }) => <HeaderRemoveReview reviewId={route.params.reviewId} />,
  },
  ReviewDetail: {
    in: 'customer',
    recordOf: byReview,
    left: back,
    title: 'Detail recenze',
    right: ({ navigation, route }) => (
      <HeaderText text="Upravit" active onPress={() => navigation.navigate('ReviewUpdate', route.params)} />
    ),
  },
  WatchDogs: { in: 'customer', left: back, title: 'Hlídání cen a novinek', right: emptySlot },
  MyContent: { in: 'customer', left: back, title: 'Můj obsah', right: basket },
  MyPurchases: { in: 'customer', left: back, title: 'Moje nákupy', right: basket },
  Settings: { in: 'customer', left: back, title: 'Nastavení', right: basket },
  Privacy: { in: 'customer', left: back, title: 'Soukromí', right: basket },
  ComplaintForm: {
    in: 'customer',
    recordOf: ({ deliveryRowId }) => deliveryRowId,
    left: back,
    title: 'Založení reklamace',
    right: basket,
  },
  UserInvoices: { in: 'customer', left: back, title: 'Faktury', right: basket },
  UserDeliveryNotes: {
    in: 'customer',
    left: back,
    title: 'Dodací listy',
    right: search('UserDeliverySearchNotes'),
  },
  Vouchers: { in: 'customer', left: back, title: 'Kupóny', right: basket },
  UserDeliverySearchNotes: { in: 'customer', left: back, title: 'Vyhledávání', right: emptySlot },
  ComplaintProductListPage: { in: 'customer', left: back, title: 'Nová reklamace', right: basket },
  ComplaintsMenu: { in: 'customer', left: back, title: 'Reklamace', right: basket },
  FinishedComplaint: {
    in: 'customer',
    left: () => <ReturnHomeIcon />,
    title: 'Založení reklamace',
    right: basket,
  },
  PersonalData: { in: 'customer', left: back, title: 'Správa osobních údajů', right: basket },
  AddDeliveryAddress: { in: 'customer', left: back, title: 'Přidat adresu', right: basket },
  UpdateDeliveryAddress: {
    in: 'customer',
    recordOf: ({ address }) => address.id,
    left: back,
    title: 'Upravit adresu',
    right: ({ route }) => <DeleteAddressIcon address={route.params} />,
  },
  UserProductLists: { in: 'customer', left: back, title: 'Moje seznamy produktů', right: basket },
  UserProductListDetail: {
    in: 'customer',
    recordOf: ({ listId }) => listId,
    left: back,
    title: ({ route }) => <HeaderTitle title={route.params.title || 'Uživatelský seznam'} />,
    right: ({ route }) => {
      const { listId, title, commentary, visibility } = route.params
      if (title === undefined || visibility === undefined) return null
      return (
        <ModifyUserListIcon
          productListId={listId}
          productListTitle={title}
          productListCommentary={commentary}
          possibleProductListVisibility={visibility}
        />
      )
    },
  },
  UserProductCompare: {
    in: 'customer',
    left: back,
    title: 'Porovnání produktů',
    right: () => <HeaderRemoveAllCompares />,
  },
  UserDiscussionContributions: { in: 'customer', left: back, title: 'Komentáře', right: emptySlot },
  Insurances: { in: 'customer', left: back, title: 'Pojistné smlouvy', right: search('InsurancesSearch') },
  InsurancesSearch: { in: 'customer', left: back, title: 'Vyhledávání', right: emptySlot },
  TechQuestionsSearch: { in: 'customer', left: back, title: 'Technické dotazy', right: emptySlot },
  TechQuestionsProductDetail: {
    in: 'customer',
    recordOf: byProduct,
    left: back,
    title: 'Technické dotazy',
    right: ({ navigation, route }) => {
      const { id, name, thumbUrl, normalPrice } = route.params.product
      const open = () =>
        navigation.navigate('TechQuestionsReviewsDiscussions', {
          productId: id,
          productName: name,
          thumbUrl,
          price: normalPrice,
        })
      return <HeaderIcon icon={IconMagnifier} label="Vyhledat" onPress={open} />
    },
  },
  TechQuestionsReviewsDiscussions: {
    in: 'customer',
    recordOf: byProductId,
    left: back,
    title: 'Technické dotazy',
    right: emptySlot,
  },
  AdditionalSettings: { in: 'customer', left: back, title: 'Další nastavení', right: basket },

  UnAuth: { in: 'guest', left: bell, title: shopLogo, right: basket },
  UserSignIn: { in: 'guest', left: leftLogoWithBack, title: none, right: tools },
  UserSignUp: { in: 'guest', left: back, title: 'Registrace uživatele', right: basket },

  About: { in: 'account', left: back, title: 'O aplikaci', right: emptySlot },
  TestingPage: { in: 'account', left: back, title: shopLogo, right: basket },
  LicensesPage: { in: 'account', left: back, title: 'Upozornění třetích stran', right: emptySlot },
  DarkModePage: {
    in: 'account',
    left: back,
    title: 'Tmavý režim',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/DarkModePage').then((module) => module.DarkModePage)),
  },
  TestCases: { in: 'account', left: back, title: shopLogo, right: emptySlot },
  VersionChange: { in: 'account', left: back, title: shopLogo, right: emptySlot },
  TestCasesProducts: { in: 'account', recordOf: ({ typeId }) => typeId, left: back, title: shopLogo, right: emptySlot },
}

const ROWS = Object.entries(ROUTES) as [ScreenName, RouteRow<RouteName>][]

export const getRoutesIn = (place: Place) => ROWS.filter(([, row]) => row.in === place)
export const findRoute = (name: string) => ROWS.find(([known]) => known === name)?.[1]

/** Distinguishes what a page shows now from what it showed before. */
export const getRecordKey = ({ name, params }: { name: string; params?: object }) => {
  const recordOf = findRoute(name)?.recordOf
  try {
    return params && recordOf?.(params as never)
  } catch {
    // Something in the parameters is missing: the page itself will say so.
    return undefined
  }
}
