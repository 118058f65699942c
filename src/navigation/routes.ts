import type { NavigatorScreenParams } from '@react-navigation/native'
import type { StackScreenProps } from '@react-navigation/stack'
import type { CategoryNode, ProductFilter } from '@/api/records/category'

type ProductSummary = { id: string; name: string; thumbUrl?: string; price?: number }
type DiscussionRestriction = 'ALLOW' | 'READONLY' | 'DENY'

/** A discussion thread or comment that the customer answers or edits. */
export type ThreadInfo = { id: string; threadId?: string; content?: string; title?: string }

export type HomeStackParamList = { Home: undefined }
export type SearchStackParamList = { Search: undefined }

/** What a listing hands to its filter pages; they give it on to the page of one filter's values. */
export type CategoryFilterParams = {
  id: string
  name: string
  stickerSemanticUrl?: string
  backNavigation?: { route: keyof CategoryStackParamList; args?: object }
  onGoBack?: () => void
}
type FilterListParams = { category: CategoryFilterParams; filterId: string; categoryFilter?: ProductFilter }

export type CategoryStackParamList = {
  CategoryRedMenu: undefined
  CategoryDetailPage: { selectedCategory: CategoryNode; isInHomePage: boolean }
  SpecCategoryList: {
    id: string
    name: string
    itemId?: string
    seoTitle?: string
    stickerSemanticUrl?: string
  }
  CategoryFilter: CategoryFilterParams
  CategoryFilterList: FilterListParams
  CategorySalesMenuList: undefined
  CategorySalesProductsList: { stickerSemanticUrl: string; id?: string; name?: string } | undefined
  CategorySalesFilter: CategoryFilterParams
  CategorySalesFilterList: FilterListParams
}

export type PlimMagStackParamList = {
  PlimMag: undefined
  RootArticleDetailWithArticle: { article: { id: string; title?: string } }
  ArticleDetailWithId: { id: string; productId?: string }
  TagPage: { tag: string }
  PlimMagSubCategoryArticles: { title: string; subCategory: string; category: string }
  PlimMagRedMenuSubCategory: { category: { title: string } }
}

export type AuthUserParamList = {
  UserRyx: undefined
  UserFavorites: undefined
  DeliveryAddress: undefined
  ComplaintList: undefined
  Orders: undefined
  BonusClub: undefined
  OrderDetail: { order: { id: string; number?: string }; goBackPermitted?: boolean }
  OrderEdit: { order: { id: string } }
  Reviews: undefined
  ReviewUpdate: { reviewId: string }
  ReviewDetail: { reviewId: string }
  WatchDogs: undefined
  MyContent: undefined
  MyPurchases: undefined
  Settings: undefined
  Privacy: undefined
  ComplaintForm: { product: ProductSummary; serialNumbers?: string[]; deliveryRowId: string }
  UserInvoices: undefined
  UserDeliveryNotes: undefined
  Vouchers: undefined
  UserDeliverySearchNotes: undefined
  ComplaintProductListPage: undefined
  ComplaintsMenu: undefined
  FinishedComplaint: undefined
  PersonalData: undefined
  AddDeliveryAddress: undefined
  UpdateDeliveryAddress: { address: { id: string } }
  UserProductLists: undefined
  UserProductListDetail: { listId: string; title?: string; commentary?: string; visibility?: string }
  UserProductCompare: undefined
  UserDiscussionContributions: undefined
  Insurances: undefined
  InsurancesSearch: undefined
  TechQuestionsSearch: undefined
  TechQuestionsProductDetail: { product: { id: string; name: string; thumbUrl?: string; normalPrice?: number } }
  TechQuestionsReviewsDiscussions: {
    productId: string
    productName: string
    thumbUrl?: string
    price?: number
    discussionRestriction?: DiscussionRestriction
  }
  AdditionalSettings: undefined
}

export type GuestUserParamList = { UnAuth: undefined; UserSignIn: undefined; UserSignUp: undefined }

export type SharedUserParamList = {
  About: undefined
  TestingPage: undefined
  LicensesPage: undefined
  DarkModePage: undefined
  TestCases: undefined
  VersionChange: undefined
  TestCasesProducts: { title: string; typeId: string }
}

export type UserStackParamList = AuthUserParamList & GuestUserParamList & SharedUserParamList

export type TabParamList = {
  HomeTab: NavigatorScreenParams<HomeStackParamList> | undefined
  UserTab: NavigatorScreenParams<UserStackParamList> | undefined
  CategoryTab: NavigatorScreenParams<CategoryStackParamList> | undefined
  PlimTab: NavigatorScreenParams<PlimMagStackParamList> | undefined
  SearchTab: NavigatorScreenParams<SearchStackParamList> | undefined
}

type OwnRootParamList = {
  RootTabNavigator: NavigatorScreenParams<TabParamList> | undefined
  RootOffice: undefined
  RootOfficeDetail: { id: string; isShowSelection?: boolean }
  RootNotification: undefined
  RootPickupPointsList: undefined
  RootPickupPointsMap: undefined
  RootThankYou: { orderId?: string; orderNumber?: string }
  RootCatalogue: undefined
  RootBillingAddress: undefined
  RootDiscussions: ProductSummary & {
    discussionRestriction?: DiscussionRestriction
    sellingState?: string
    topicsCount?: number
  }
  RootNewProductDiscussion: { product: ProductSummary; isLoggedIn?: boolean }
  RootDiscussionsThread: {
    product: ProductSummary & { topicsCount?: number; discussionRestriction?: DiscussionRestriction }
    threadId: string
    rowsCount: number
    sellingState?: string
  }
  RootAddCommentDiscussion: { product: ProductSummary; threadInfo: ThreadInfo }
  RootDiscussionsReport: { documentId: string; stockItemId: string }
  RootEditCommentDiscussion: { product: ProductSummary; threadInfo: ThreadInfo }
  RootMagDiscussions: { id: string }
  RootMagDiscussionsThread: {
    product: { id: string; name?: string; thumbUrl?: string }
    threadId: string
    rowsCount: number
  }
  RootMagAddCommentDiscussion: { product: ProductSummary; threadInfo: ThreadInfo }
  RootMagEditCommentDiscussion: { product: ProductSummary; threadInfo: ThreadInfo }
  AdBanner: undefined
  RootBasket: undefined
  RootBasketPayAndPlace: undefined
  RootBasketAddress: { variant?: 'TEMPORARY' | 'NEXT' } | undefined
  RootBasketSale: undefined
  RootOrderNote: { customerCode: string; note: string }
  RootProductDetail: { item: { id: string; name?: string; thumbUrl?: string } }
  RootAppleConfiguratorInquiry: {
    id: string
    uri?: string
    productName: string
    configuration: { id: string; name: string }[]
  }
  NotAvailableWarningPage: {
    id: string
    uri?: string
    name: string
    actionPrice?: number
    normalPrice?: number
    availability?: string
  }
  PreBasketPage: {
    id: string
    uri?: string
    name: string
    normalPrice?: number
    groups?: { id: string; name: string }[]
    actionPrice?: number
    extraPriceDiff?: number
    priceWithPoints?: number
    showPriceWithPoints?: boolean
  }
  RootProductWatchDog: { productId: string; sellingState: string }
  RootProductAddToUserList: { productId: string }
  RootProductUpdateUserList: {
    productListId: string
    productListTitle: string
    productListVisibility: ProductListVisibility
    productListCommentary?: string
  }
  RootProductCreateUserList: { productId?: string } | undefined
  RootProductDetailDesc: { description: string; underDescriptionInfoboxes?: object[] }
  RootProductDetailTechSpec: { techSpec: object[]; warrantyNote?: string }
  RootRelatedArticlesPage: { articles: { id: string }[]; productId: string }
  RootProductDetailAvailability: { productId: string }
  RootProductDetailRecommended: { group: { name?: string }; productId: string; name?: string }
  RootProductDetailAddReview: { item: { id: string; name: string; thumbUrl?: string } }
  RootProductReviews: {
    productId: string
    reviewRestriction: DiscussionRestriction
    name?: string
    thumbUrl?: string
  }
  RootProductPriceHistory: { productId: string; productName: string }
  RootProductCompare: undefined
  RootFavorites: undefined
  RootSignIn: SignInNavigationParams | undefined
  RootSignUp: SignInNavigationParams | undefined
}

export type ProductListVisibility = 'PRIVATE' | 'PUBLIC' | 'HIDDEN'

type NestedParamList = TabParamList &
  HomeStackParamList &
  SearchStackParamList &
  CategoryStackParamList &
  PlimMagStackParamList &
  UserStackParamList

/** Every route of the application: a nested one is opened by its bare name from anywhere. */
export type RootStackParamList = OwnRootParamList & NestedParamList
export type RouteName = keyof RootStackParamList

/** Where a customer goes on once signed in or registered; the account home when it names no route. */
export type SignInNavigationParams = { finalAddress?: RouteName; params?: object }

export type ScreenProps<Name extends RouteName> = StackScreenProps<RootStackParamList, Name>

declare global {
  namespace ReactNavigation {
    // Gives `useNavigation` everywhere the names and params of this application.
    interface RootParamList extends RootStackParamList {}
  }
}
