import type { NavigatorScreenParams } from '@react-navigation/native'
import type { StackScreenProps } from '@react-navigation/stack'
import type { DeliveryAddressRecord } from '@/api/records/address'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import type { MagazineArticle, MagazineMenuCategory } from '@/api/records/article'
import type { CategoryNode, ProductFilter } from '@/api/records/category'
import type { DiscussionPostRecord } from '@/api/records/discussion'
import type { OrderEditParams } from '@/api/records/order'
import type { PriceWithPoints, ProductListItem, ReviewDiscussionRestriction, SellingState } from '@/api/records/product'
import type {
  ConfigurationGroup,
  DescriptionInfobox,
  RecommendedGroup,
  TechSpecGroup,
} from '@/api/records/productDetail'
import type { TechQuestionProductRecord } from '@/api/records/technicalQuestion'
import type { ProductListVisibility } from '@/api/records/userList'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'

/** The product or the magazine's article that a discussion belongs to, as far as it is known. */
export type DiscussionSubject = {
  id: string
  name?: string
  thumbUrl?: string
  price?: number
  sellingState?: SellingState
}

/** What is known of a product before its page has read it: the page shows that meanwhile. */
export type KnownProduct = Pick<ProductListItem, 'id'> &
  Partial<Pick<ProductListItem, 'name' | 'thumbUrl' | 'normalPrice' | 'actionPrice' | 'actionTypes' | 'sellingState'>>

/** The comment that a customer answers or edits, shown above what he writes. */
export type ThreadInfo = Pick<DiscussionPostRecord, 'threadId'> &
  Partial<Pick<DiscussionPostRecord, 'content' | 'createdDate' | 'alias' | 'title' | 'avatar'>>

type AnswerParams = {
  product: DiscussionSubject
  /** Without `parentId` the thread itself is answered. */
  threadInfo: ThreadInfo & { parentId?: string }
}

type EditParams = {
  product: DiscussionSubject
  threadInfo: ThreadInfo & Pick<DiscussionPostRecord, 'id' | 'answerRequested'>
}

export type HomeStackParamList = { Home: undefined }
export type SearchStackParamList = { Search: undefined }

/** What a listing hands to its filter pages; they give it on to the page of one filter's values. */
export type CategoryFilterParams = {
  id: string
  name: string
  stickerSemanticUrl?: string
  /** For the search at a partner's: the title, and the menu item that has one if the category has none. */
  seoTitle?: string
  itemId?: string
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
  RootArticleDetailWithArticle: { article: MagazineArticle }
  ArticleDetailWithId: { id: string; productId?: string }
  TagPage: { tag: string }
  PlimMagSubCategoryArticles: { title: string; subCategory: string; category: string }
  PlimMagRedMenuSubCategory: { category: MagazineMenuCategory }
}

export type AuthUserParamList = {
  UserRyx: undefined
  UserFavorites: undefined
  DeliveryAddress: undefined
  ComplaintList: undefined
  Orders: undefined
  BonusClub: undefined
  OrderDetail: { order: { id: string; number?: string }; goBackPermitted?: boolean }
  OrderEdit: { order: OrderEditParams }
  Reviews: undefined
  ReviewUpdate: { reviewId: string }
  ReviewDetail: { reviewId: string }
  WatchDogs: undefined
  MyContent: undefined
  MyPurchases: undefined
  Settings: undefined
  Privacy: undefined
  /** The first serial number is the claimed one. */
  ComplaintForm: ComplainableProductRecord
  UserInvoices: undefined
  UserDeliveryNotes: undefined
  Vouchers: undefined
  UserDeliverySearchNotes: undefined
  ComplaintProductListPage: undefined
  ComplaintsMenu: undefined
  FinishedComplaint: undefined
  PersonalData: undefined
  AddDeliveryAddress: undefined
  UpdateDeliveryAddress: { address: DeliveryAddressRecord }
  UserProductLists: undefined
  UserProductListDetail: { listId: string; title?: string; commentary?: string; visibility?: string }
  UserProductCompare: undefined
  UserDiscussionContributions: undefined
  Insurances: undefined
  InsurancesSearch: undefined
  TechQuestionsSearch: undefined
  TechQuestionsProductDetail: {
    product: Pick<TechQuestionProductRecord, 'id' | 'name'> & Partial<TechQuestionProductRecord>
  }
  TechQuestionsReviewsDiscussions: {
    productId: string
    productName: string
    thumbUrl?: string
    price?: number
    discussionRestriction?: ReviewDiscussionRestriction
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
  RootThankYou: ThankYouParams
  RootCatalogue: { storyIndex: number } | undefined
  RootBillingAddress: undefined
  RootDiscussions: DiscussionSubject & { discussionRestriction?: ReviewDiscussionRestriction }
  RootNewProductDiscussion: { product: DiscussionSubject }
  RootDiscussionsThread: {
    product: DiscussionSubject & { discussionRestriction?: ReviewDiscussionRestriction }
    threadId: string
  }
  RootAddCommentDiscussion: AnswerParams
  RootDiscussionsReport: { documentId: string; stockItemId: string }
  RootEditCommentDiscussion: EditParams
  RootMagDiscussions: DiscussionSubject
  RootMagDiscussionsThread: { product: DiscussionSubject; threadId: string }
  RootMagAddCommentDiscussion: AnswerParams
  RootMagEditCommentDiscussion: EditParams
  AdBanner: undefined
  RootBasket: undefined
  RootBasketPayAndPlace: undefined
  RootBasketAddress: { variant?: 'TEMPORARY' | 'NEXT' } | undefined
  RootBasketSale: undefined
  RootOrderNote: { customerCode: string; note: string }
  RootProductDetail: { item: KnownProduct }
  RootAppleConfiguratorInquiry: {
    id: string
    uri?: string
    productName: string
    configuration: ConfigurationGroup[]
  }
  NotAvailableWarningPage: {
    id: string
    uri?: string
    name: string
    actionPrice?: number
    normalPrice: number
    sellingState?: SellingState
    availability?: string
  }
  PreBasketPage: {
    id: string
    uri?: string
    name: string
    normalPrice: number
    groups?: RecommendedGroup[]
    actionPrice?: number
    extraPriceDiff?: number
    priceWithPoints?: PriceWithPoints | null
    showPriceWithPoints?: boolean
  }
  RootProductWatchDog: { productId: string; sellingState: SellingState }
  RootProductAddToUserList: { productId: string }
  RootProductUpdateUserList: {
    productListId: string
    productListTitle: string
    productListVisibility: ProductListVisibility
    productListCommentary?: string
  }
  RootProductCreateUserList: { productId?: string } | undefined
  RootProductDetailDesc: { description: string; underDescriptionInfoboxes?: DescriptionInfobox[] | null }
  RootProductDetailTechSpec: { techSpec: TechSpecGroup[]; warrantyNote?: string }
  RootRelatedArticlesPage: { articles: MagazineArticle[]; productId: string }
  RootProductDetailAvailability: { productId: string }
  RootProductDetailRecommended: { group: RecommendedGroup; productId: string; name?: string }
  RootProductDetailAddReview: { item: { id: string; name?: string; thumbUrl?: string } }
  RootProductReviews: {
    productId: string
    reviewRestriction?: ReviewDiscussionRestriction
    name?: string
    thumbUrl?: string
  }
  RootProductPriceHistory: { productId: string; productName: string }
  RootProductCompare: undefined
  RootFavorites: undefined
  RootSignIn: SignInNavigationParams | undefined
  RootSignUp: SignInNavigationParams | undefined
}

type NestedParamList = TabParamList &
  HomeStackParamList &
  SearchStackParamList &
  CategoryStackParamList &
  PlimMagStackParamList &
  UserStackParamList

/** Every route of the application: a nested one is opened by its bare name from anywhere. */
export type RootStackParamList = OwnRootParamList & NestedParamList
export type RouteName = keyof RootStackParamList

/** Where a customer goes on once signed in or registered; back to where he came from when it names no route. */
export type SignInNavigationParams = { finalAddress?: RouteName; params?: object }

export type ScreenProps<Name extends RouteName> = StackScreenProps<RootStackParamList, Name>

declare global {
  namespace ReactNavigation {
    // Gives `useNavigation` everywhere the names and params of this application.
    interface RootParamList extends RootStackParamList {}
  }
}
