import { IconMagnifier } from '@/components/icons/icons'
import { HeaderClearBasketAllIcon } from '@/screens/basket/HeaderClearBasketAllIcon'
import { HeaderGeoLocationIcon } from '@/screens/basket/HeaderGeoLocationIcon'
import { HeaderMapIcon } from '@/screens/basket/HeaderMapIcon'
import {
  HeaderResetCategoryFiltersText,
  HeaderResetCategoryFilterValuesText,
} from '@/screens/catalogue/filters/HeaderResetFilters'
import * as catalogue from '@/screens/catalogue/pages'
import { HeaderRemoveReview } from '@/screens/community/HeaderRemoveReview'
import { HomePage } from '@/screens/home/HomePage'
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
import { ProductListTitle } from './header/ProductListTitle'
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
  /** The arrow back unless given. */
  left?: HeaderCell<Name>
  /** A text, or what stands in its place. */
  title: string | HeaderCell<Name>
  right: HeaderCell<Name>
  screen: Page<ScreenProps<Name>>
  /** The magazine's red header, or none at all. */
  header?: 'magazine' | 'none'
  /** The page has a slider, so only a swipe from the very edge of the screen leads back. */
  hasSlider?: true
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
const byAnswered = ({ threadInfo }: { threadInfo: { threadId: string; parentId?: string } }) =>
  threadInfo.parentId || threadInfo.threadId
const byFilter = ({ category, filterId }: { category: { id: string }; filterId: string }) =>
  `${category.id} ${filterId}`
const byOrder = ({ order }: { order: { id: string } }) => order.id
const byReview = ({ reviewId }: { reviewId: string }) => reviewId

const PickupPointsPage = createPage(
  () => import('@/screens/basket/pickup/PickupPointsListPageContainer'),
  'PickupPointsListPageContainer',
)

/** Loaded with the basket, from which nearly everybody goes on to it. */
const CheckoutPage = createPage(
  () => import('@/screens/basket/checkout/BasketPayAndPlacePage'),
  'BasketPayAndPlacePage',
)

/** Loaded with the list of orders. */
const OrderDetailPage = createPage(() => import('@/screens/orders/detail/OrderDetailPage'), 'OrderDetailPage')

/** Loaded with the magazine's home, because what draws an article is large. */
const ArticlePage = createPage(() => import('@/screens/magazine/article/ArticlePages'), 'ArticlePageWithId')

/** Every page of the application: where it lives and what its header shows. A new page is a new row. */
export const ROUTES: { [Name in ScreenName]: RouteRow<Name> } = {
  RootOffice: {
    in: 'root',
    title: 'Seznam poboček',
    right: ({ navigation }) => <HeaderMapIcon onPress={() => navigation.navigate('RootPickupPointsMap')} />,
    screen: PickupPointsPage,
  },
  RootOfficeDetail: {
    in: 'root',
    recordOf: byId,
    title: 'Detail pobočky',
    right: basket,
    screen: createPage(() => import('@/screens/basket/pickup/OfficeDetailPage'), 'OfficeDetailPage'),
  },
  RootNotification: {
    in: 'root',
    title: 'Moje oznámení',
    right: emptySlot,
    screen: createPage(() => import('@/screens/home/NotificationPage'), 'NotificationPage'),
  },
  RootPickupPointsList: {
    in: 'root',
    title: 'Osobní odběr',
    right: ({ navigation }) => <HeaderMapIcon onPress={() => navigation.navigate('RootPickupPointsMap')} />,
    screen: PickupPointsPage,
  },
  RootPickupPointsMap: {
    in: 'root',
    title: 'Mapa',
    right: () => <HeaderGeoLocationIcon />,
    screen: createPage(
      () => import('@/screens/basket/pickupMap/PickupPointsMapPageContainer'),
      'PickupPointsMapPageContainer',
    ),
  },
  RootThankYou: {
    in: 'root',
    recordOf: ({ order }) => order?.id,
    left: emptySlot,
    title: 'Nová objednávka',
    right: home,
    screen: createPage(() => import('@/screens/basket/thankYou/ThankYou'), 'ThankYou'),
  },
  RootCatalogue: {
    in: 'root',
    left: bell,
    title: shopLogo,
    right: basket,
    screen: createPage(() => import('@/stories/CatalogueUIRoot'), 'CatalogueUIRoot'),
  },
  RootBillingAddress: {
    in: 'root',
    title: 'Upravit údaje',
    right: basket,
    screen: createPage(() => import('@/screens/profile/addresses/BillingAddressPage'), 'BillingAddressPage'),
  },
  RootDiscussions: {
    in: 'root',
    recordOf: byId,
    title: 'Diskuze',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/DiscussionListPages'), 'DiscussionListPage'),
  },
  RootNewProductDiscussion: {
    in: 'root',
    recordOf: byProduct,
    title: 'Přidat nové téma',
    right: none,
    screen: createPage(
      () => import('@/screens/community/discussions/NewProductDiscussionPage'),
      'NewProductDiscussionPage',
    ),
  },
  RootDiscussionsThread: {
    in: 'root',
    recordOf: byThread,
    title: 'Detail diskuze',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/DiscussionThreadPages'), 'DiscussionThreadPage'),
  },
  RootAddCommentDiscussion: {
    in: 'root',
    recordOf: byAnswered,
    title: 'Odpověď',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/CommentPages'), 'AddCommentDiscussionPage'),
  },
  RootDiscussionsReport: {
    in: 'root',
    recordOf: ({ documentId }) => documentId,
    title: 'Upozornit na nevhodný obsah',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/DiscussionReportPage'), 'DiscussionReportPage'),
  },
  RootEditCommentDiscussion: {
    in: 'root',
    recordOf: byComment,
    title: 'Upravit komentář',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/CommentPages'), 'EditCommentDiscussionPage'),
  },
  RootMagDiscussions: {
    in: 'root',
    recordOf: byId,
    header: 'magazine',
    left: whiteBack,
    title: 'Diskuze',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/DiscussionListPages'), 'DiscussionMagListPage'),
  },
  RootMagDiscussionsThread: {
    in: 'root',
    recordOf: byThread,
    header: 'magazine',
    left: whiteBack,
    title: 'Detail diskuze',
    right: none,
    screen: createPage(
      () => import('@/screens/community/discussions/DiscussionThreadPages'),
      'DiscussionMagThreadPage',
    ),
  },
  RootMagAddCommentDiscussion: {
    in: 'root',
    recordOf: byAnswered,
    header: 'magazine',
    left: whiteBack,
    title: 'Odpověď',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/CommentPages'), 'AddCommentMagDiscussionPage'),
  },
  RootMagEditCommentDiscussion: {
    in: 'root',
    recordOf: byComment,
    header: 'magazine',
    left: whiteBack,
    title: 'Upravit komentář',
    right: none,
    screen: createPage(() => import('@/screens/community/discussions/CommentPages'), 'EditCommentMagDiscussionPage'),
  },

  AdBanner: {
    in: 'modal',
    title: closingLogo,
    right: basket,
    screen: createPage(() => import('@/screens/home/adBanner/AdBigBannerPage'), 'AdBigBannerPage'),
  },

  RootBasket: {
    in: 'basket',
    title: 'Košík',
    right: () => <HeaderClearBasketAllIcon />,
    screen: createPage(() => import('@/screens/basket/cart/Basket'), 'Basket', CheckoutPage),
  },
  RootBasketPayAndPlace: {
    in: 'basket',
    title: 'Objednávka',
    right: emptySlot,
    screen: CheckoutPage,
  },
  RootBasketAddress: {
    in: 'basket',
    title: shopLogo,
    right: basket,
    screen: createPage(() => import('@/screens/basket/address/AddressPage'), 'AddressPage'),
  },
  RootBasketSale: {
    in: 'basket',
    title: 'Dárkový nebo slevový poukaz',
    right: emptySlot,
    screen: createPage(() => import('@/screens/basket/cart/BasketSalePage'), 'BasketSalePage'),
  },
  RootOrderNote: {
    in: 'basket',
    recordOf: ({ customerCode }) => customerCode,
    title: 'Doplňující údaje k objednávce',
    right: emptySlot,
    screen: createPage(() => import('@/screens/basket/checkout/OrderNotePage'), 'OrderNotePage'),
  },

  RootProductDetail: {
    in: 'product',
    recordOf: byItem,
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/detail/page/ProductDetailPage'), 'ProductDetailPage'),
  },
  RootAppleConfiguratorInquiry: {
    in: 'product',
    recordOf: byId,
    title: 'Poptávka konfigurace',
    right: basket,
    screen: createPage(
      () => import('@/screens/detail/subpages/AppleConfiguratorInquiryPage'),
      'AppleConfiguratorInquiryPage',
    ),
  },
  NotAvailableWarningPage: {
    in: 'product',
    recordOf: byId,
    title: shopLogo,
    right: replacingBasket,
    screen: createPage(() => import('@/screens/detail/subpages/NotAvailableWarningPage'), 'NotAvailableWarningPage'),
  },
  PreBasketPage: {
    in: 'product',
    recordOf: byId,
    title: shopLogo,
    right: replacingBasket,
    screen: createPage(() => import('@/screens/basket/preBasket/PreBasketPage'), 'PreBasketPage'),
  },
  RootProductWatchDog: {
    in: 'product',
    recordOf: byProductId,
    title: 'Hlídací pes',
    right: basket,
    screen: createPage(() => import('@/screens/detail/subpages/watchdog/ProductWatchDogPage'), 'ProductWatchDogPage'),
  },
  RootProductAddToUserList: {
    in: 'product',
    recordOf: byProductId,
    title: 'Přidání do seznamu',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/lists/ProductAddToUserListPage'), 'ProductAddToUserListPage'),
  },
  RootProductUpdateUserList: {
    in: 'product',
    recordOf: ({ productListId }) => productListId,
    title: 'Upravit seznam',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/lists/ProductUpdateUserListPage'), 'ProductUpdateUserListPage'),
  },
  RootProductCreateUserList: {
    in: 'product',
    title: 'Vytvořit nový seznam',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/lists/ProductCreateUserListPage'), 'ProductCreateUserListPage'),
  },
  RootProductDetailDesc: {
    in: 'product',
    recordOf: ({ description }) => description,
    title: 'Popis produktu',
    right: basket,
    screen: createPage(() => import('@/screens/detail/subpages/Description'), 'Description'),
  },
  RootProductDetailTechSpec: {
    in: 'product',
    recordOf: none,
    title: 'Technické parametry',
    right: emptySlot,
    screen: createPage(
      () => import('@/screens/detail/subpages/ProductDetailTechSpecPage'),
      'ProductDetailTechSpecPage',
    ),
  },
  RootRelatedArticlesPage: {
    in: 'product',
    recordOf: byProductId,
    title: 'Související články',
    right: emptySlot,
    screen: createPage(() => import('@/screens/magazine/RelatedArticlesPage'), 'RelatedArticlesPage'),
  },
  RootProductDetailAvailability: {
    in: 'product',
    recordOf: byProductId,
    title: 'Dostupnost',
    right: emptySlot,
    screen: createPage(
      () => import('@/screens/detail/subpages/ProductDetailAvailabilityPage'),
      'ProductDetailAvailabilityPage',
    ),
  },
  RootProductDetailRecommended: {
    in: 'product',
    recordOf: ({ productId, group }) => `${productId} ${group.name}`,
    title: ({ route }) => <HeaderTitle title={route.params.name ?? route.params.group.name ?? ''} />,
    right: basket,
    screen: createPage(
      () => import('@/screens/detail/subpages/ProductDetailRecommendedPage'),
      'ProductDetailRecommendedPage',
    ),
  },
  RootProductDetailAddReview: {
    in: 'product',
    recordOf: byItem,
    title: 'Nová recenze k produktu',
    right: emptySlot,
    screen: createPage(() => import('@/screens/community/reviews/AddReviewPage'), 'AddReviewPage'),
  },
  RootProductReviews: {
    in: 'product',
    recordOf: byProductId,
    title: 'Hodnocení produktu',
    right: emptySlot,
    screen: createPage(() => import('@/screens/community/reviews/ProductReviewsPage'), 'ProductReviewsPage'),
  },
  RootProductPriceHistory: {
    in: 'product',
    recordOf: byProductId,
    title: 'Férová cena',
    right: basket,
    screen: createPage(
      () => import('@/screens/detail/subpages/priceHistory/ProductPriceHistoryPage'),
      'ProductPriceHistoryPage',
    ),
  },
  RootProductCompare: {
    in: 'product',
    title: 'Porovnání produktů',
    right: () => <HeaderRemoveAllCompares />,
    screen: createPage(() => import('@/screens/profile/comparison/UserProductComparePage'), 'UserProductComparePage'),
  },
  RootFavorites: {
    in: 'product',
    title: 'Oblíbené produkty',
    right: basket,
    screen: createPage(() => import('@/screens/profile/favorites/FavoriteProductsPage'), 'FavoriteProductsPage'),
  },

  RootSignIn: {
    in: 'signIn',
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/profile/signIn/SignInPage'), 'RootSignInPage'),
  },
  RootSignUp: {
    in: 'signIn',
    title: 'Registrace uživatele',
    right: basket,
    screen: createPage(() => import('@/screens/profile/signIn/SignUpPage'), 'RootSignUpPage'),
  },

  Home: { in: 'home', left: welcome, title: none, right: tools, screen: HomePage },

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
    title: filterListTitle,
    right: ({ route }) => <HeaderResetCategoryFilterValuesText filterId={route.params.filterId} />,
    screen: catalogue.CategoryFilterListPage,
    hasSlider: true,
  },
  CategorySalesMenuList: {
    in: 'category',
    title: CATEGORY_SALES_TITLE_NAME,
    right: basket,
    screen: catalogue.CategorySalesMenuPage,
  },
  CategorySalesProductsList: {
    in: 'category',
    recordOf: (sale) => sale?.stickerSemanticUrl,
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
    title: filterListTitle,
    right: basket,
    screen: catalogue.CategoryFilterListPage,
    hasSlider: true,
  },

  PlimMag: {
    in: 'magazine',
    header: 'magazine',
    left: magazineBell,
    title: magazineLogo,
    right: magazineBasket,
    screen: createPage(() => import('@/screens/magazine/PlimMagPage'), 'PlimMagPage', ArticlePage),
  },
  RootArticleDetailWithArticle: {
    in: 'magazine',
    recordOf: ({ article }) => article.id,
    header: 'none',
    left: none,
    title: none,
    right: none,
    screen: createPage(() => import('@/screens/magazine/article/ArticlePages'), 'ArticleDetailWithArticle'),
  },
  ArticleDetailWithId: {
    in: 'magazine',
    recordOf: byId,
    header: 'none',
    left: none,
    title: none,
    right: none,
    screen: ArticlePage,
  },
  TagPage: {
    in: 'magazine',
    recordOf: ({ tag }) => tag,
    header: 'magazine',
    left: whiteBack,
    title: magazineLogo,
    right: magazineBasket,
    screen: createPage(() => import('@/screens/magazine/PlimMagTagPage'), 'PlimMagTagPage'),
  },
  PlimMagSubCategoryArticles: {
    in: 'magazine',
    recordOf: ({ category, subCategory }) => `${category} ${subCategory}`,
    header: 'magazine',
    left: whiteBack,
    title: magazineLogo,
    right: magazineBasket,
    screen: createPage(
      () => import('@/screens/magazine/PlimMagSubCategoryArticlesPage'),
      'PlimMagSubCategoryArticlesPage',
    ),
  },
  PlimMagRedMenuSubCategory: {
    in: 'magazine',
    recordOf: ({ category }) => category.title,
    header: 'magazine',
    left: magazineBack,
    title: ({ route }) => <HeaderTitle title={route.params.category.title} color={colors.white} />,
    right: magazineBasket,
    screen: createPage(
      () => import('@/screens/magazine/PlimMagRedMenuSubCategoryPage'),
      'PlimMagRedMenuSubCategoryPage',
    ),
  },

  Search: {
    in: 'search',
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/catalogue/search/SearchPage'), 'SearchPage'),
  },

  UserRyx: {
    in: 'customer',
    left: bell,
    title: 'Moje RYX',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/UserPage'), 'UserPage'),
  },
  UserFavorites: {
    in: 'customer',
    title: 'Oblíbené produkty',
    right: basket,
    screen: createPage(() => import('@/screens/profile/favorites/FavoriteProductsPage'), 'FavoriteProductsPage'),
  },
  DeliveryAddress: {
    in: 'customer',
    title: 'Doručovací adresy',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/addresses/DeliveryAddressPage'), 'DeliveryAddressPage'),
  },
  ComplaintList: {
    in: 'customer',
    left: ({ navigation }) => <HeaderIcon onPress={() => navigation.navigate('ComplaintsMenu')} />,
    title: 'Založené reklamace',
    right: emptySlot,
    screen: createPage(() => import('@/screens/orders/complaints/ComplaintListPage'), 'ComplaintListPage'),
  },
  Orders: {
    in: 'customer',
    title: 'Moje objednávky',
    right: emptySlot,
    screen: createPage(() => import('@/screens/orders/list/OrdersPage'), 'OrdersPage', OrderDetailPage),
  },
  BonusClub: {
    in: 'customer',
    title: 'RYX.Klub',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/club/BonusClubPage'), 'BonusClubPage'),
  },
  OrderDetail: {
    in: 'customer',
    recordOf: byOrder,
    title: 'Detail objednávky',
    right: emptySlot,
    screen: OrderDetailPage,
  },
  OrderEdit: {
    in: 'customer',
    recordOf: byOrder,
    title: 'Úprava objednávky',
    right: emptySlot,
    screen: createPage(() => import('@/screens/orders/edit/OrderEditPage'), 'OrderEditPage'),
  },
  Reviews: {
    in: 'customer',
    title: 'Recenze',
    right: basket,
    screen: createPage(() => import('@/screens/community/reviews/ReviewsPage'), 'ReviewsPage'),
  },
  ReviewUpdate: {
    in: 'customer',
    recordOf: byReview,
    title: 'Editace recenze',
    right: ({ route }) => <HeaderRemoveReview reviewId={route.params.reviewId} />,
    screen: createPage(() => import('@/screens/community/reviews/ReviewUpdatePage'), 'ReviewUpdatePage'),
  },
  ReviewDetail: {
    in: 'customer',
    recordOf: byReview,
    title: 'Detail recenze',
    right: ({ navigation, route }) => (
      <HeaderText text="Upravit" active onPress={() => navigation.navigate('ReviewUpdate', route.params)} />
    ),
    screen: createPage(() => import('@/screens/community/reviews/ReviewDetailPage'), 'ReviewDetailPage'),
  },
  WatchDogs: {
    in: 'customer',
    title: 'Hlídání cen a novinek',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/watchdogs/WatchDogsPage'), 'WatchDogsPage'),
  },
  MyContent: {
    in: 'customer',
    title: 'Můj obsah',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/menus/MyRyxContentPage'), 'MyRyxContentPageContainer'),
  },
  MyPurchases: {
    in: 'customer',
    title: 'Moje nákupy',
    right: basket,
    screen: createPage(
      () => import('@/screens/profile/account/menus/MyRyxMyPurchasesPage'),
      'MyRyxMyPurchasesPageContainer',
    ),
  },
  Settings: {
    in: 'customer',
    title: 'Nastavení',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/menus/MyRyxSettingsPage'), 'MyRyxSettingsPageContainer'),
  },
  Privacy: {
    in: 'customer',
    title: 'Soukromí',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/menus/MyRyxPrivacyPage'), 'MyRyxPrivacyPageContainer'),
  },
  ComplaintForm: {
    in: 'customer',
    recordOf: ({ deliveryRowId, serialNumbers }) => `${deliveryRowId} ${serialNumbers[0]}`,
    title: 'Založení reklamace',
    right: basket,
    screen: createPage(() => import('@/screens/orders/complaints/ComplaintFormPage'), 'ComplaintFormPage'),
  },
  UserInvoices: {
    in: 'customer',
    title: 'Faktury',
    right: basket,
    screen: createPage(() => import('@/screens/orders/documents/InvoicesPage'), 'InvoicesPage'),
  },
  UserDeliveryNotes: {
    in: 'customer',
    title: 'Dodací listy',
    right: search('UserDeliverySearchNotes'),
    screen: createPage(() => import('@/screens/orders/documents/DeliveryNotesPage'), 'DeliveryNotesPage'),
  },
  Vouchers: {
    in: 'customer',
    title: 'Kupóny',
    right: basket,
    screen: createPage(() => import('@/screens/orders/vouchers/Vouchers'), 'Vouchers'),
  },
  UserDeliverySearchNotes: {
    in: 'customer',
    title: 'Vyhledávání',
    right: emptySlot,
    screen: createPage(() => import('@/screens/orders/documents/DeliverySearchNotesPage'), 'DeliverySearchNotesPage'),
  },
  ComplaintProductListPage: {
    in: 'customer',
    title: 'Nová reklamace',
    right: basket,
    screen: createPage(
      () => import('@/screens/orders/complaints/ComplaintProductListPage'),
      'ComplaintProductListPage',
    ),
  },
  ComplaintsMenu: {
    in: 'customer',
    title: 'Reklamace',
    right: basket,
    screen: createPage(
      () => import('@/screens/profile/account/menus/MyRyxComplaintsPage'),
      'MyRyxComplaintsPageContainer',
    ),
  },
  FinishedComplaint: {
    in: 'customer',
    left: () => <ReturnHomeIcon />,
    title: 'Založení reklamace',
    right: basket,
    screen: createPage(() => import('@/screens/orders/complaints/FinishedComplaintPage'), 'FinishedComplaintPage'),
  },
  PersonalData: {
    in: 'customer',
    title: 'Správa osobních údajů',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/MyRyxPersonalDataPage'), 'MyRyxPersonalDataPage'),
  },
  AddDeliveryAddress: {
    in: 'customer',
    title: 'Přidat adresu',
    right: basket,
    screen: createPage(() => import('@/screens/profile/addresses/AddDeliveryAddressPage'), 'AddDeliveryAddressPage'),
  },
  UpdateDeliveryAddress: {
    in: 'customer',
    recordOf: ({ address }) => address.id,
    title: 'Upravit adresu',
    right: ({ route }) => <DeleteAddressIcon id={route.params?.address?.id} />,
    screen: createPage(
      () => import('@/screens/profile/addresses/UpdateDeliveryAddressPage'),
      'UpdateDeliveryAddressPage',
    ),
  },
  UserProductLists: {
    in: 'customer',
    title: 'Moje seznamy produktů',
    right: basket,
    screen: createPage(() => import('@/screens/profile/lists/UserProductListsPage'), 'UserProductListsPage'),
  },
  UserProductListDetail: {
    in: 'customer',
    recordOf: ({ listId }) => listId,
    title: ({ route }) => <ProductListTitle {...route.params} />,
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
    screen: createPage(() => import('@/screens/profile/lists/UserProductListDetailPage'), 'UserProductListDetailPage'),
  },
  UserProductCompare: {
    in: 'customer',
    title: 'Porovnání produktů',
    right: () => <HeaderRemoveAllCompares />,
    screen: createPage(() => import('@/screens/profile/comparison/UserProductComparePage'), 'UserProductComparePage'),
  },
  UserDiscussionContributions: {
    in: 'customer',
    title: 'Komentáře',
    right: emptySlot,
    screen: createPage(
      () => import('@/screens/community/discussions/DiscussionContributionsPage'),
      'DiscussionContributionsPage',
    ),
  },
  Insurances: {
    in: 'customer',
    title: 'Pojistné smlouvy',
    right: search('InsurancesSearch'),
    screen: createPage(() => import('@/screens/orders/insurance/InsurancesPage'), 'InsurancesPage'),
  },
  InsurancesSearch: {
    in: 'customer',
    title: 'Vyhledávání',
    right: emptySlot,
    screen: createPage(() => import('@/screens/orders/insurance/InsurancesSearchPage'), 'InsurancesSearchPage'),
  },
  TechQuestionsSearch: {
    in: 'customer',
    title: 'Technické dotazy',
    right: emptySlot,
    screen: createPage(
      () => import('@/screens/community/questions/TechQuestionsSearchPage'),
      'TechQuestionsSearchPage',
    ),
  },
  TechQuestionsProductDetail: {
    in: 'customer',
    recordOf: byProduct,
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
    screen: createPage(
      () => import('@/screens/community/questions/help/TechQuestionsProductPage'),
      'TechQuestionsProductPage',
    ),
  },
  TechQuestionsReviewsDiscussions: {
    in: 'customer',
    recordOf: byProductId,
    title: 'Technické dotazy',
    right: emptySlot,
    screen: createPage(
      () => import('@/screens/community/questions/TechQuestionsReviewsDiscussions'),
      'TechQuestionsReviewsDiscussions',
    ),
  },
  AdditionalSettings: {
    in: 'customer',
    title: 'Další nastavení',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/settings/AdditionalSettings'), 'AdditionalSettings'),
  },

  UnAuth: {
    in: 'guest',
    left: bell,
    title: shopLogo,
    right: basket,
    screen: createPage(
      () => import('@/screens/profile/account/MyRyxUnauthorizedPage'),
      'MyRyxUnauthorizedPageContainer',
    ),
  },
  UserSignIn: {
    in: 'guest',
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/profile/signIn/SignInPage'), 'UserSignInPage'),
  },
  UserSignUp: {
    in: 'guest',
    title: 'Registrace uživatele',
    right: basket,
    screen: createPage(() => import('@/screens/profile/signIn/SignUpPage'), 'UserSignUpPage'),
  },

  About: {
    in: 'account',
    title: 'O aplikaci',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/about/AboutPage'), 'AboutPage'),
  },
  TestingPage: {
    in: 'account',
    title: shopLogo,
    right: basket,
    screen: createPage(() => import('@/devtools/TestingPage'), 'TestingPage'),
  },
  LicensesPage: {
    in: 'account',
    title: 'Upozornění třetích stran',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/about/LicensesPage'), 'LicensesPage'),
  },
  DarkModePage: {
    in: 'account',
    title: 'Tmavý režim',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/DarkModePage'), 'DarkModePage'),
  },
  TestCases: {
    in: 'account',
    title: shopLogo,
    right: emptySlot,
    screen: createPage(() => import('@/devtools/TestCasesPage'), 'TestCasesPage'),
  },
  VersionChange: {
    in: 'account',
    title: shopLogo,
    right: emptySlot,
    screen: createPage(() => import('@/devtools/VersionChangePage'), 'VersionChangePage'),
  },
  TestCasesProducts: {
    in: 'account',
    recordOf: ({ typeId }) => typeId,
    title: shopLogo,
    right: emptySlot,
    screen: createPage(() => import('@/devtools/TestCasesProductsPage'), 'TestCasesProductsPage'),
  },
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
