import type { PagedResponse } from '../paging'
import type { DeliveryAddressList, DeliveryAddressRecord, NewDeliveryAddress } from './address'
import type {
  ComplainableProductRecord,
  ComplaintRecord,
  DeliveryNoteRecord,
  DocumentPdfRecord,
  InsuranceContractRecord,
  InvoiceRecord,
  VoucherRecord,
} from './afterSales'
import type { MagazineArticle, MagazineMenuCategory, MagazinePage } from './article'
import type { BannersData } from './banner'
import type { BonusClubTransactionItem } from './bonusClub'
import type { CartRecord, CartUpdateItem, PriceModeUpdate } from './cart'
import type {
  CategoryNode,
  CategorySearchResult,
  ProductFilter,
  ProductListPage,
  RedMenuData,
  SaleSticker,
  SearchBody,
  SelectedFiltersBody,
} from './category'
import type { ComparedProduct, CompareParamsGroup } from './comparison'
import type { WebConfig } from './config'
import type {
  DeliveryTypesResponse,
  PayType,
  PickupPointSuggestion,
  PickupPointsBody,
  PickupPointsCoordinates,
  PickupPointsPage,
  PostOfficesResponse,
} from './delivery'
import type {
  DiscussionContributionRecord,
  DiscussionPostBody,
  DiscussionPostDisableBody,
  DiscussionPostEditBody,
  DiscussionPostRecord,
  DiscussionReportBody,
  DiscussionThreadRecord,
  NewThreadBody,
} from './discussion'
import type { FavoritesPage, FavoritesSummary, FavoriteUpdate } from './favorite'
import type { HomepageSection, TimeLimitedOfferBanner } from './home'
import type { MarketingSettings } from './marketing'
import type { NotificationsData } from './notification'
import type { OrderCancelBody, OrderRecord, OrderUpdateBody, SendOrderBody, SendOrderResponse } from './order'
import type { ProductListItem } from './product'
import type {
  AssemblyRequestBody,
  FeatureComparisonData,
  PriceHistoryData,
  ProductAvailabilityData,
  ProductDetailResponse,
} from './productDetail'
import type { CreatedReview, ProductReviewsRecord, ReviewBody, ReviewRecord } from './review'
import type { SellingOptionUpdate } from './sellingOption'
import type { ExternalLoginBody, LoginBody, RegistrationBody, RegistrationEmailCheck } from './session'
import type { Shop, ShopList } from './shop'
import type {
  TechQuestionDiscussionHit,
  TechQuestionProductRecord,
  TechQuestionProductSearchBody,
  TechQuestionReviewHit,
  TechQuestionSearchBody,
} from './technicalQuestion'
import type { TestCaseProduct, TestCaseType } from './testCase'
import type { BillingData, UserData } from './user'
import type {
  CreatedUserProductList,
  UserProductListAddition,
  UserProductListBody,
  UserProductListContent,
  UserProductListsData,
} from './userList'
import type { AvailabilityWatchdogBody, PriceWatchdogBody, WatchDogsData } from './watchdog'

type Read<Answer> = { body: undefined; answer: Answer }
type Write<Body, Answer = unknown> = { body: Body; answer: Answer }
/** A multipart form: its fields are read one by one. */
type Form = { body: FormData; answer: Record<string, unknown> }

/**
 * Everything that the shop's API answers: method, version and path (a name after a colon stands for one segment) with
 * the body that is sent and the answer that comes. The application's catalogues and the local shop are typed by this
 * one table. An answer left `unknown` is read by nobody.
 */
export type Contract = {
  'POST 1.0/user/login': Write<LoginBody>
  'POST 1.0/user/login/external': Write<ExternalLoginBody>
  'POST 1.0/user/logout': Write<undefined>
  'POST 1.0/user/registration': Write<RegistrationBody>
  'POST 1.0/user/check-registration-email': Write<undefined, RegistrationEmailCheck>
  'POST 1.0/user/cancellation': Write<undefined>
  'GET 1.0/user/data': Read<UserData>
  'PATCH 1.0/user/data': Write<BillingData>
  'POST 1.0/user/avatar': Form
  'GET 1.0/user/deliveryAddresses': Read<DeliveryAddressList>
  /** The answer begins with the new address's id. */
  'POST 1.0/user/deliveryAddresses': Write<NewDeliveryAddress[], string[]>
  'PATCH 1.0/user/deliveryAddresses': Write<DeliveryAddressRecord[]>
  'DELETE 1.0/user/deliveryAddresses': Write<string[]>
  'GET 1.0/user/marketing-settings': Read<MarketingSettings>
  'PATCH 1.0/user/marketing-settings': Write<MarketingSettings>
  'GET 1.0/notifications/web': Read<NotificationsData>
  'POST 1.0/notifications/web/read': Write<undefined>
  'GET 1.0/user/bonusClub': Read<PagedResponse<BonusClubTransactionItem>>

  'GET 1.0/user/favoriteProducts': Read<FavoritesSummary>
  'POST 1.0/user/favoriteProducts': Write<FavoriteUpdate[]>
  'DELETE 1.0/user/favoriteProducts/:productId': Write<undefined>
  'GET 1.0/user/favoriteProducts/list': Read<FavoritesPage>
  'GET 1.0/user/comparison': Read<ComparedProduct[]>
  'GET 1.0/user/comparison/parameters': Read<CompareParamsGroup[]>
  'POST 1.0/user/comparison/:productId': Write<undefined>
  'DELETE 1.0/user/comparison/:productId': Write<undefined>
  'GET 1.0/user/list': Read<UserProductListsData>
  'POST 1.0/user/list': Write<UserProductListBody, CreatedUserProductList>
  'GET 1.1/user/list/:listId': Read<UserProductListContent>
  'PUT 1.0/user/list/:listId': Write<UserProductListBody>
  'DELETE 1.0/user/list/:listId': Write<undefined>
  'POST 1.0/user/list/:listId/product': Write<UserProductListAddition>
  'GET 1.0/watchdogs': Read<WatchDogsData>
  'POST 1.0/watchdogs/:productId/availability': Write<AvailabilityWatchdogBody>
  'POST 1.0/watchdogs/:productId/price': Write<PriceWatchdogBody>
  'DELETE 1.0/watchdogs/:productId': Write<undefined>

  'GET 1.2/cart': Read<CartRecord>
  'POST 1.0/cart': Write<CartUpdateItem[]>
  'POST 1.0/cart/price-mode': Write<PriceModeUpdate[]>
  'POST 1.0/cart/discount': Write<{ code: string }>
  'POST 1.0/cart/clear': Write<undefined>
  'POST 1.0/cart/selling-option': Write<SellingOptionUpdate>

  'POST 1.1/order/deliverytypes': Write<undefined, DeliveryTypesResponse>
  'POST 1.0/order/deliverytypes/:deliveryTypeId/paytypes': Write<undefined, PayType[]>
  'POST 1.0/order/postoffices': Write<{ search: string }, PostOfficesResponse>
  'POST 1.0/order/pickuppoints': Write<PickupPointsBody, PickupPointsPage>
  'POST 1.0/order/pickuppoints/suggest': Write<SearchBody, PickupPointSuggestion[]>
  'GET 1.0/shops/coordinates': Read<PickupPointsCoordinates>
  'GET 1.0/shops': Read<ShopList>
  'GET 1.0/shops/:shopId': Read<Shop>
  'POST 1.1/order/send': Write<SendOrderBody, SendOrderResponse>

  'GET 1.1/user/orders': Read<PagedResponse<OrderRecord>>
  'GET 1.1/user/orders/open': Read<PagedResponse<OrderRecord>>
  'GET 1.1/user/orders/closed': Read<PagedResponse<OrderRecord>>
  'GET 1.1/user/orders/cancelled': Read<PagedResponse<OrderRecord>>
  'GET 1.1/user/orders/:orderId': Read<OrderRecord>
  'GET 1.0/user/orders/contactless': Read<PagedResponse<OrderRecord>>
  'POST 1.0/order': Write<OrderUpdateBody>
  'POST 1.0/order/cancel': Write<OrderCancelBody>
  'POST 1.0/order/contactless-pickup': Write<{ pickupHash: string }>

  'GET 1.0/rma': Read<PagedResponse<ComplaintRecord>>
  'GET 1.0/rma/cancelled': Read<PagedResponse<ComplaintRecord>>
  'GET 1.0/rma/sent-to-service': Read<PagedResponse<ComplaintRecord>>
  'GET 1.0/rma/new': Read<PagedResponse<ComplaintRecord>>
  'GET 1.0/rma/finished': Read<PagedResponse<ComplaintRecord>>
  'POST 1.1/rma/products': Write<SearchBody, PagedResponse<ComplainableProductRecord>>
  'POST 1.0/rma': Form
  'GET 1.0/invoice': Read<PagedResponse<InvoiceRecord>>
  'GET 1.0/invoice/unpaid': Read<PagedResponse<InvoiceRecord>>
  'GET 1.0/invoice/afterDueDate': Read<PagedResponse<InvoiceRecord>>
  'GET 1.0/invoice/:invoiceCode/pdf': Read<DocumentPdfRecord>
  'GET 1.0/delivery': Read<PagedResponse<DeliveryNoteRecord>>
  /** A search without a text finds all. */
  'GET 1.0/delivery/': Read<PagedResponse<DeliveryNoteRecord>>
  'GET 1.0/delivery/:searchText': Read<PagedResponse<DeliveryNoteRecord>>
  'GET 1.0/delivery/:noteCode/pdf': Read<DocumentPdfRecord>
  'GET 1.0/insurance': Read<PagedResponse<InsuranceContractRecord>>
  'GET 1.0/insurance/:searchText': Read<PagedResponse<InsuranceContractRecord>>
  'GET 1.0/voucher': Read<PagedResponse<VoucherRecord>>
  'GET 1.0/voucher/:state': Read<PagedResponse<VoucherRecord>>

  'GET 1.0/categories/children/:categoryId': Read<CategoryNode[]>
  'GET 1.0/categories/sales': Read<SaleSticker[]>
  'GET 1.0/categories/red-menu-tree': Read<RedMenuData>
  'POST 1.2/categories/:categoryId/products': Write<SelectedFiltersBody, ProductListPage>
  'POST 1.3/categories/:categoryId/filters': Write<SelectedFiltersBody, ProductFilter[]>
  'POST 1.0/stickers/:stickerId/products': Write<SelectedFiltersBody, ProductListPage>
  'POST 1.0/stickers/:stickerId/filters': Write<SelectedFiltersBody, ProductFilter[]>
  'POST 1.1/search/products': Write<SearchBody, ProductListPage>
  'POST 1.1/search/categories': Write<SearchBody, CategorySearchResult[]>

  'GET 1.2/products/:productId': Read<ProductDetailResponse>
  'GET 1.0/products/:productId/alternatives': Read<ProductListItem[]>
  'GET 1.0/products/:productId/availability': Read<ProductAvailabilityData>
  'GET 1.0/products/:productId/priceHistory': Read<PriceHistoryData>
  'GET 1.0/products/:productId/featureComparison': Read<FeatureComparisonData>
  'GET 1.0/products/:productId/recommended/related': Read<ProductListItem[]>
  'GET 1.0/products/:productId/recommended/relatedAutoImported': Read<ProductListItem[]>
  'GET 1.0/products/related/:groupId': Read<ProductListPage>
  'GET 1.0/products/last-visited-products': Read<ProductListPage>
  'POST 1.0/products/assembly/request': Write<AssemblyRequestBody>

  'GET 1.0/products/:productId/review': Read<ProductReviewsRecord>
  'POST 1.0/products/:productId/review': Write<ReviewBody, CreatedReview>
  'GET 1.0/user/review': Read<PagedResponse<ReviewRecord>>
  'GET 1.0/user/review/check/:productId': Read<unknown>
  'GET 1.0/review/:reviewId': Read<ReviewRecord>
  'PUT 1.0/review/:reviewId': Write<ReviewRecord>
  'DELETE 1.0/review/:reviewId': Write<undefined>
  /** The subject is a product or an article. */
  'GET 1.0/discussion/:subjectId': Read<PagedResponse<DiscussionThreadRecord>>
  'GET 1.1/discussion/thread/:threadId': Read<DiscussionPostRecord>
  'POST 1.0/discussion/thread/:subjectId': Write<NewThreadBody>
  'POST 1.0/discussion/post': Write<DiscussionPostBody>
  'PUT 1.0/discussion/post': Write<DiscussionPostEditBody>
  'POST 1.0/discussion/post/disable': Write<DiscussionPostDisableBody>
  'GET 1.0/discussion/contributions/': Read<PagedResponse<DiscussionContributionRecord>>
  'POST 1.0/document/:documentId/changerequest': Write<DiscussionReportBody>
  'GET 1.0/technical-questions/last-visited-products': Read<TechQuestionProductRecord[]>
  'GET 1.0/technical-questions/last-bought-products': Read<TechQuestionProductRecord[]>
  'POST 1.0/technical-questions/suggestion': Write<TechQuestionSearchBody, TechQuestionProductRecord[]>
  'POST 1.0/technical-questions/search/review': Write<TechQuestionProductSearchBody, { items: TechQuestionReviewHit[] }>
  'POST 1.0/technical-questions/search/discussion': Write<
    TechQuestionProductSearchBody,
    { items: TechQuestionDiscussionHit[] }
  >

  'GET 1.1/products/homepage': Read<HomepageSection[]>
  'GET 1.0/timeLimitedOffers/banners': Read<TimeLimitedOfferBanner[]>
  'GET 1.0/banners': Read<BannersData>
  'GET 1.0/articles/:articleId': Read<MagazineArticle>
  'GET 1.0/articles/plim': Read<MagazinePage>
  'GET 1.0/articles/plim/:tag/tag': Read<MagazinePage>
  'GET 1.0/articles/plim/:subCategory/:category': Read<MagazinePage>
  'GET 1.0/plim/menu': Read<MagazineMenuCategory[]>
  'GET 1.0/configuration': Read<WebConfig>
  'GET 1.0/debug/test-cases/products': Read<TestCaseType[]>
  'GET 1.0/debug/test-cases/products/:testCaseId': Read<TestCaseProduct[]>
}

export type Endpoint = keyof Contract
export type BodyOf<Key extends Endpoint> = Contract[Key]['body']
export type AnswerOf<Key extends Endpoint> = Contract[Key]['answer']
