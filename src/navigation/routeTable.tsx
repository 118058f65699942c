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

const loadPickupPointsList = () =>
  import('@/screens/basket/pickup/PickupPointsListPage').then((module) => module.PickupPointsListPage)

/** Loaded with the basket, from which nearly everybody goes on to it. */
const CheckoutPage = createPage<ScreenProps<'RootBasketPayAndPlace'>>(() =>
  import('@/screens/basket/checkout/BasketPayAndPlacePage').then((module) => module.BasketPayAndPlacePage),
)

/** Loaded with the magazine's home, because what draws an article is large. */
const ArticlePage = createPage<ScreenProps<'ArticleDetailWithId'>>(() =>
  import('@/screens/magazine/article/ArticlePages').then((module) => module.ArticlePageWithId),
)

/** Every page of the application: where it lives and what its header shows. A new page is a new row. */
export const ROUTES: { [Name in ScreenName]: RouteRow<Name> } = {
  RootOffice: {
    in: 'root',
    left: back,
    title: 'Seznam poboček',
    right: ({ navigation }) => <HeaderMapIcon onPress={() => navigation.navigate('RootPickupPointsMap')} />,
    screen: createPage(loadPickupPointsList),
  },
  RootOfficeDetail: {
    in: 'root',
    recordOf: byId,
    left: back,
    title: 'Detail pobočky',
    right: basket,
    screen: createPage(() =>
      import('@/screens/basket/pickup/OfficeDetailPage').then((module) => module.OfficeDetailPage),
    ),
  },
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
    screen: createPage(loadPickupPointsList),
  },
  RootPickupPointsMap: {
    in: 'root',
    left: back,
    title: 'Mapa',
    right: () => <HeaderGeoLocationIcon />,
    screen: createPage(() =>
      import('@/screens/basket/pickup/PickupPointsMapPage').then((module) => module.PickupPointsMapPage),
    ),
  },
  RootThankYou: {
    in: 'root',
    recordOf: ({ order }) => order?.id,
    left: emptySlot,
    title: 'Nová objednávka',
    right: home,
    screen: createPage(() => import('@/screens/basket/thankYou/ThankYouPage').then((module) => module.ThankYouPage)),
  },
  RootCatalogue: {
    in: 'root',
    left: bell,
    title: shopLogo,
    right: basket,
    screen: createPage(() => import('@/stories/CataloguePage').then((module) => module.CataloguePage)),
  },
  RootBillingAddress: {
    in: 'root',
    left: back,
    title: 'Upravit údaje',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/addresses/BillingAddressPage').then((module) => module.BillingAddressPage),
    ),
  },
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

  AdBanner: {
    in: 'modal',
    left: back,
    title: closingLogo,
    right: basket,
    screen: createPage(() =>
      import('@/screens/home/adBanner/AdBigBannerPage').then((module) => module.AdBigBannerPage),
    ),
  },

  RootBasket: {
    in: 'basket',
    left: back,
    title: 'Košík',
    right: () => <HeaderClearBasketAllIcon />,
    screen: createPage(async () => {
      const { Basket } = await import('@/screens/basket/cart/Basket')
      CheckoutPage.preload?.()
      return Basket
    }),
  },
  RootBasketPayAndPlace: {
    in: 'basket',
    left: back,
    title: 'Objednávka',
    right: emptySlot,
    screen: CheckoutPage,
  },
  RootBasketAddress: {
    in: 'basket',
    left: back,
    title: shopLogo,
    right: basket,
    screen: createPage(() => import('@/screens/basket/address/AddressPage').then((module) => module.AddressPage)),
  },
  RootBasketSale: {
    in: 'basket',
    left: back,
    title: 'Dárkový nebo slevový poukaz',
    right: emptySlot,
    screen: createPage(() => import('@/screens/basket/cart/BasketSalePage').then((module) => module.BasketSalePage)),
  },
  RootOrderNote: {
    in: 'basket',
    recordOf: ({ customerCode }) => customerCode,
    left: back,
    title: 'Doplňující údaje k objednávce',
    right: emptySlot,
    screen: createPage(() => import('@/screens/basket/checkout/OrderNotePage').then((module) => module.OrderNotePage)),
  },

  RootProductDetail: {
    in: 'product',
    recordOf: byItem,
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() =>
      import('@/screens/detail/page/ProductDetailPage').then((module) => module.ProductDetailPage),
    ),
  },
  RootAppleConfiguratorInquiry: {
    in: 'product',
    recordOf: byId,
    left: back,
    title: 'Poptávka konfigurace',
    right: basket,
    screen: createPage(() =>
      import('@/screens/detail/subpages/AppleConfiguratorInquiryPage').then(
        (module) => module.AppleConfiguratorInquiryPage,
      ),
    ),
  },
  NotAvailableWarningPage: {
    in: 'product',
    recordOf: byId,
    left: back,
    title: shopLogo,
    right: replacingBasket,
    screen: createPage(() =>
      import('@/screens/detail/subpages/NotAvailableWarningPage').then((module) => module.NotAvailableWarningPage),
    ),
  },
  PreBasketPage: {
    in: 'product',
    recordOf: byId,
    left: back,
    title: shopLogo,
    right: replacingBasket,
    screen: createPage(() => import('@/screens/basket/preBasket/PreBasketPage').then((module) => module.PreBasketPage)),
  },
  RootProductWatchDog: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Hlídací pes',
    right: basket,
    screen: createPage(() =>
      import('@/screens/detail/subpages/watchdog/ProductWatchDogPage').then((module) => module.ProductWatchDogPage),
    ),
  },
  RootProductAddToUserList: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Přidání do seznamu',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/profile/lists/ProductAddToUserListPage').then((module) => module.ProductAddToUserListPage),
    ),
  },
  RootProductUpdateUserList: {
    in: 'product',
    recordOf: ({ productListId }) => productListId,
    left: back,
    title: 'Upravit seznam',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/profile/lists/ProductUpdateUserListPage').then((module) => module.ProductUpdateUserListPage),
    ),
  },
  RootProductCreateUserList: {
    in: 'product',
    left: back,
    title: 'Vytvořit nový seznam',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/profile/lists/ProductCreateUserListPage').then((module) => module.ProductCreateUserListPage),
    ),
  },
  RootProductDetailDesc: {
    in: 'product',
    recordOf: ({ description }) => description,
    left: back,
    title: 'Popis produktu',
    right: basket,
    screen: createPage(() => import('@/screens/detail/subpages/Description').then((module) => module.Description)),
  },
  RootProductDetailTechSpec: {
    in: 'product',
    recordOf: none,
    left: back,
    title: 'Technické parametry',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/detail/subpages/ProductDetailTechSpecPage').then((module) => module.ProductDetailTechSpecPage),
    ),
  },
  RootRelatedArticlesPage: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Související články',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/magazine/RelatedArticlesPage').then((module) => module.RelatedArticlesPage),
    ),
  },
  RootProductDetailAvailability: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Dostupnost',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/detail/subpages/ProductDetailAvailabilityPage').then(
        (module) => module.ProductDetailAvailabilityPage,
      ),
    ),
  },
  RootProductDetailRecommended: {
    in: 'product',
    recordOf: ({ productId, group }) => `${productId} ${group.name}`,
    left: back,
    title: ({ route }) => <HeaderTitle title={route.params.name ?? route.params.group.name ?? ''} />,
    right: basket,
    screen: createPage(() =>
      import('@/screens/detail/subpages/ProductDetailRecommendedPage').then(
        (module) => module.ProductDetailRecommendedPage,
      ),
    ),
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
    screen: createPage(() =>
      import('@/screens/community/reviews/ProductReviewsPage').then((module) => module.ProductReviewsPage),
    ),
  },
  RootProductPriceHistory: {
    in: 'product',
    recordOf: byProductId,
    left: back,
    title: 'Férová cena',
    right: basket,
    screen: createPage(() =>
      import('@/screens/detail/subpages/priceHistory/ProductPriceHistoryPage').then(
        (module) => module.ProductPriceHistoryPage,
      ),
    ),
  },
  RootProductCompare: {
    in: 'product',
    left: back,
    title: 'Porovnání produktů',
    right: () => <HeaderRemoveAllCompares />,
    screen: createPage(() =>
      import('@/screens/profile/comparison/UserProductComparePage').then((module) => module.UserProductComparePage),
    ),
  },
  RootFavorites: {
    in: 'product',
    left: back,
    title: 'Oblíbené produkty',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/favorites/FavoriteProductsPage').then((module) => module.FavoriteProductsPage),
    ),
  },

  RootSignIn: {
    in: 'signIn',
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/profile/signIn/SignInPage').then((module) => module.RootSignInPage)),
  },
  RootSignUp: {
    in: 'signIn',
    left: back,
    title: 'Registrace uživatele',
    right: basket,
    screen: createPage(() => import('@/screens/profile/signIn/SignUpPage').then((module) => module.RootSignUpPage)),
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

  PlimMag: {
    in: 'magazine',
    left: magazineBell,
    title: magazineLogo,
    right: magazineBasket,
    screen: createPage(async () => {
      const { PlimMagPage } = await import('@/screens/magazine/PlimMagPage')
      ArticlePage.preload?.()
      return PlimMagPage
    }),
  },
  RootArticleDetailWithArticle: {
    in: 'magazine',
    recordOf: ({ article }) => article.id,
    header: 'none',
    left: none,
    title: none,
    right: none,
    screen: createPage(() =>
      import('@/screens/magazine/article/ArticlePages').then((module) => module.ArticleDetailWithArticle),
    ),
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
    left: whiteBack,
    title: magazineLogo,
    right: magazineBasket,
    screen: createPage(() => import('@/screens/magazine/PlimMagTagPage').then((module) => module.PlimMagTagPage)),
  },
  PlimMagSubCategoryArticles: {
    in: 'magazine',
    recordOf: ({ category, subCategory }) => `${category} ${subCategory}`,
    left: whiteBack,
    title: magazineLogo,
    right: magazineBasket,
    screen: createPage(() =>
      import('@/screens/magazine/PlimMagSubCategoryArticlesPage').then(
        (module) => module.PlimMagSubCategoryArticlesPage,
      ),
    ),
  },
  PlimMagRedMenuSubCategory: {
    in: 'magazine',
    recordOf: ({ category }) => category.title,
    left: magazineBack,
    title: ({ route }) => <HeaderTitle title={route.params.category.title} color={colors.white} />,
    right: magazineBasket,
    screen: createPage(() =>
      import('@/screens/magazine/PlimMagRedMenuSubCategoryPage').then((module) => module.PlimMagRedMenuSubCategoryPage),
    ),
  },

  Search: {
    in: 'search',
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/catalogue/search/SearchPage').then((module) => module.SearchPage)),
  },

  UserRyx: {
    in: 'customer',
    left: bell,
    title: 'Moje RYX',
    right: basket,
    screen: createPage(() => import('@/screens/profile/account/UserPage').then((module) => module.UserPage)),
  },
  UserFavorites: {
    in: 'customer',
    left: back,
    title: 'Oblíbené produkty',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/favorites/FavoriteProductsPage').then((module) => module.FavoriteProductsPage),
    ),
  },
  DeliveryAddress: {
    in: 'customer',
    left: back,
    title: 'Doručovací adresy',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/profile/addresses/DeliveryAddressPage').then((module) => module.DeliveryAddressPage),
    ),
  },
  ComplaintList: {
    in: 'customer',
    left: ({ navigation }) => <HeaderIcon onPress={() => navigation.navigate('ComplaintsMenu')} />,
    title: 'Založené reklamace',
    right: emptySlot,
  },
  Orders: { in: 'customer', left: back, title: 'Moje objednávky', right: emptySlot },
  BonusClub: {
    in: 'customer',
    left: back,
    title: 'RYX.Klub',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/club/BonusClubPage').then((module) => module.BonusClubPage),
    ),
  },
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
  WatchDogs: {
    in: 'customer',
    left: back,
    title: 'Hlídání cen a novinek',
    right: emptySlot,
    screen: createPage(() =>
      import('@/screens/profile/watchdogs/WatchDogsPage').then((module) => module.WatchDogsPage),
    ),
  },
  MyContent: {
    in: 'customer',
    left: back,
    title: 'Můj obsah',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/menus/MyRyxContentPage').then((module) => module.MyRyxContentPage),
    ),
  },
  MyPurchases: {
    in: 'customer',
    left: back,
    title: 'Moje nákupy',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/menus/MyRyxMyPurchasesPage').then((module) => module.MyRyxMyPurchasesPage),
    ),
  },
  Settings: {
    in: 'customer',
    left: back,
    title: 'Nastavení',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/menus/MyRyxSettingsPage').then((module) => module.MyRyxSettingsPage),
    ),
  },
  Privacy: {
    in: 'customer',
    left: back,
    title: 'Soukromí',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/menus/MyRyxPrivacyPage').then((module) => module.MyRyxPrivacyPage),
    ),
  },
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
  ComplaintsMenu: {
    in: 'customer',
    left: back,
    title: 'Reklamace',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/menus/MyRyxComplaintsPage').then((module) => module.MyRyxComplaintsPage),
    ),
  },
  FinishedComplaint: {
    in: 'customer',
    left: () => <ReturnHomeIcon />,
    title: 'Založení reklamace',
    right: basket,
  },
  PersonalData: {
    in: 'customer',
    left: back,
    title: 'Správa osobních údajů',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/MyRyxPersonalDataPage').then((module) => module.MyRyxPersonalDataPage),
    ),
  },
  AddDeliveryAddress: {
    in: 'customer',
    left: back,
    title: 'Přidat adresu',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/addresses/AddDeliveryAddressPage').then((module) => module.AddDeliveryAddressPage),
    ),
  },
  UpdateDeliveryAddress: {
    in: 'customer',
    recordOf: ({ address }) => address.id,
    left: back,
    title: 'Upravit adresu',
    right: ({ route }) => <DeleteAddressIcon address={route.params} />,
    screen: createPage(() =>
      import('@/screens/profile/addresses/UpdateDeliveryAddressPage').then(
        (module) => module.UpdateDeliveryAddressPage,
      ),
    ),
  },
  UserProductLists: {
    in: 'customer',
    left: back,
    title: 'Moje seznamy produktů',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/lists/UserProductListsPage').then((module) => module.UserProductListsPage),
    ),
  },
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
    screen: createPage(() =>
      import('@/screens/profile/lists/UserProductListDetailPage').then((module) => module.UserProductListDetailPage),
    ),
  },
  UserProductCompare: {
    in: 'customer',
    left: back,
    title: 'Porovnání produktů',
    right: () => <HeaderRemoveAllCompares />,
    screen: createPage(() =>
      import('@/screens/profile/comparison/UserProductComparePage').then((module) => module.UserProductComparePage),
    ),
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
  AdditionalSettings: {
    in: 'customer',
    left: back,
    title: 'Další nastavení',
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/settings/AdditionalSettings').then((module) => module.AdditionalSettings),
    ),
  },

  UnAuth: {
    in: 'guest',
    left: bell,
    title: shopLogo,
    right: basket,
    screen: createPage(() =>
      import('@/screens/profile/account/MyRyxUnauthorizedPage').then((module) => module.MyRyxUnauthorizedPage),
    ),
  },
  UserSignIn: {
    in: 'guest',
    left: leftLogoWithBack,
    title: none,
    right: tools,
    screen: createPage(() => import('@/screens/profile/signIn/SignInPage').then((module) => module.UserSignInPage)),
  },
  UserSignUp: {
    in: 'guest',
    left: back,
    title: 'Registrace uživatele',
    right: basket,
    screen: createPage(() => import('@/screens/profile/signIn/SignUpPage').then((module) => module.UserSignUpPage)),
  },

  About: {
    in: 'account',
    left: back,
    title: 'O aplikaci',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/about/AboutPage').then((module) => module.AboutPage)),
  },
  TestingPage: { in: 'account', left: back, title: shopLogo, right: basket },
  LicensesPage: {
    in: 'account',
    left: back,
    title: 'Upozornění třetích stran',
    right: emptySlot,
    screen: createPage(() => import('@/screens/profile/about/LicensesPage').then((module) => module.LicensesPage)),
  },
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
