import { findGoods, orderForPickup, type Phone } from '../shop-server/testShop.ts'
import type { ConfigurationGroup } from '../src/api/records/productDetail.ts'
import type {
  AuthUserParamList,
  GuestUserParamList,
  RootStackParamList,
  TabParamList,
} from '../src/navigation/routes.ts'

type TabRoute = keyof TabParamList | 'RootTabNavigator'
/** A signed-in customer is led on from the sign-in. */
type GuestParamList = GuestUserParamList & Pick<RootStackParamList, 'RootSignIn' | 'RootSignUp'>
type PublicParamList = Omit<RootStackParamList, keyof (AuthUserParamList & GuestParamList) | TabRoute>

const NOTEBOOKS = { id: 'notebooky', name: 'Notebooky' }
const CONFIGURATION: ConfigurationGroup[] = [
  {
    name: 'Paměť',
    icon: '',
    groupProducts: [
      {
        stockItemId: '1',
        name: '32 GB',
        priceDiff: 0,
        availabilityText: '',
        availabilityStyle: '',
        disabled: false,
        selected: true,
        displayStyle: 'ON_REQUEST',
        entityAttributeId: 1,
      },
    ],
  },
]
const SALE = { id: 'novinky', name: 'Novinky', stickerSemanticUrl: 'novinky' }

/** The customer gets something of everything, so that hardly a page is empty. */
const fillAccount = async (customer: Phone) => {
  const [product, second] = await findGoods(customer)
  const { data: articles } = await customer.send('GET 1.0/articles/plim')
  const { data: offices } = await customer.send('GET 1.0/shops')
  const { data: menu } = await customer.send('GET 1.0/categories/red-menu-tree')
  const { data: topics } = await customer.send('GET 1.0/plim/menu')
  const [topic] = topics
  const { data: addresses } = await customer.send('GET 1.0/user/deliveryAddresses')
  const [article, office, category, address] = [articles.items[0], offices.items[0], menu.items[0], addresses.items[0]]
  if (!product || !second || !article || !topic || !office || !category || !address) {
    throw new Error('The sample shop lacks something that pages show')
  }
  const params = { productId: product.id, subjectId: product.id }
  const { data: detail } = await customer.send('GET 1.2/products/:productId', { params })

  await orderForPickup(customer, second.id)
  const { order } = await orderForPickup(customer, product.id)
  const { data: review } = await customer.send('POST 1.0/products/:productId/review', {
    params,
    body: { title: 'Dobré', pros: ['tichý'], cons: ['těžký'], content: 'Slouží.', reviewResultInStars: 4 },
  })
  await customer.send('POST 1.0/discussion/thread/:subjectId', {
    params,
    body: { title: 'Paměť', content: 'Jde rozšířit?', answerRequested: false, stockItemId: product.id },
  })
  const { data: threads } = await customer.send('GET 1.0/discussion/:subjectId', { params })
  await customer.send('POST 1.0/watchdogs/:productId/availability', { params, body: { note: '' } })
  await customer.send('POST 1.0/cart', { body: [{ productId: product.id, count: 2 }] })
  for (const { id } of [product, second]) {
    await customer.send('POST 1.0/user/comparison/:productId', { params: { productId: id } })
  }
  const products = [{ productId: product.id, quantity: 1 }]
  const { data: list } = await customer.send('POST 1.0/user/list', {
    body: { productList: { title: 'Dárky', visibility: 'PRIVATE' }, products },
  })
  return {
    product,
    second,
    article,
    topic,
    office,
    category,
    detail,
    order,
    review,
    thread: threads.items.find(({ rowsCount }) => rowsCount > 0),
    list,
    address,
  }
}

/**
 * The parameters that each page is opened with, by who may see it. A new page is one more row. With a word only pages that
 * have it in their route's name.
 */
export const createSamplePages = async (customer: Phone, word = '') => {
  const { article, topic, office, category, detail, order, review, thread, list, address, ...account } =
    await fillAccount(customer)
  const { id, name, thumbUrl, normalPrice } = account.product
  const product = { id, name, thumbUrl }
  const threadInfo = { ...thread, id: thread?.id ?? '', threadId: thread?.id ?? '' }
  const discussed = { ...product, price: normalPrice, discussionRestriction: 'ALLOW' } as const

  const everybody: PublicParamList = {
    Home: undefined,
    Search: undefined,
    CategoryRedMenu: undefined,
    CategoryDetailPage: { selectedCategory: category, isInHomePage: false },
    SpecCategoryList: NOTEBOOKS,
    CategoryFilter: NOTEBOOKS,
    CategoryFilterList: { category: NOTEBOOKS, filterId: 'manufacturer' },
    CategorySalesMenuList: undefined,
    CategorySalesProductsList: SALE,
    CategorySalesFilter: SALE,
    CategorySalesFilterList: { category: SALE, filterId: 'manufacturer' },
    PlimMag: undefined,
    RootArticleDetailWithArticle: { article },
    ArticleDetailWithId: { id: article.id },
    TagPage: { tag: article.keywords[0] ?? '' },
    PlimMagSubCategoryArticles: { title: 'Recenze', subCategory: 'recenze', category: 'notebooky-a-pc' },
    PlimMagRedMenuSubCategory: { category: topic },
    About: undefined,
    TestingPage: undefined,
    LicensesPage: undefined,
    DarkModePage: undefined,
    TestCases: undefined,
    VersionChange: undefined,
    TestCasesProducts: { title: 'Vyprodaný', typeId: 'vyprodany' },
    RootOffice: undefined,
    RootOfficeDetail: { id: office.id },
    RootNotification: undefined,
    RootPickupPointsList: undefined,
    RootPickupPointsMap: undefined,
    RootThankYou: {
      order: { number: order.orderNumber },
      address: { name: 'Jana Nová', email: 'jana@example.com' },
      payment: { name: order.payName },
      shipping: { name: order.transportName, variant: 'PERSONAL', street: order.street },
      deliveryData: { name: '24. 12. 2026' },
      shopDto: order.shopDto ?? undefined,
      nextSteps: ['Potvrzení jsme poslali na váš <b>e-mail</b>.'],
      cart: [{ product: account.product, count: 1 }],
      price: { products: '1 000 Kč', transport: 'Zdarma', final: '1 000 Kč' },
    },
    RootCatalogue: undefined,
    RootBillingAddress: undefined,
    RootDiscussions: discussed,
    RootNewProductDiscussion: { product: discussed },
    RootDiscussionsThread: { product: discussed, threadId: threadInfo.id },
    RootAddCommentDiscussion: { product: discussed, threadInfo },
    RootDiscussionsReport: { documentId: threadInfo.id, stockItemId: id },
    RootEditCommentDiscussion: { product: discussed, threadInfo },
    RootMagDiscussions: { id: article.id, name: article.title, thumbUrl: article.plimPictureUrl },
    RootMagDiscussionsThread: { product, threadId: threadInfo.id },
    RootMagAddCommentDiscussion: { product, threadInfo },
    RootMagEditCommentDiscussion: { product, threadInfo },
    AdBanner: undefined,
    RootBasket: undefined,
    RootBasketPayAndPlace: undefined,
    RootBasketAddress: undefined,
    RootBasketSale: undefined,
    RootOrderNote: { customerCode: '', note: '' },
    RootProductDetail: { item: product },
    RootAppleConfiguratorInquiry: { id, productName: name, configuration: CONFIGURATION },
    NotAvailableWarningPage: { id, name, normalPrice },
    PreBasketPage: { id, name, uri: thumbUrl, normalPrice, groups: detail.recommendedGroups },
    RootProductWatchDog: { productId: id, sellingState: 'SALEABLE' },
    RootProductAddToUserList: { productId: id },
    RootProductUpdateUserList: {
      productListId: list.id,
      productListTitle: 'Dárky',
      productListVisibility: 'PRIVATE',
    },
    RootProductCreateUserList: undefined,
    RootProductDetailDesc: { description: '<p>Popis</p>' },
    RootProductDetailTechSpec: { techSpec: detail.product.productTechSpecs ?? [] },
    RootRelatedArticlesPage: { articles: [article], productId: id },
    RootProductDetailAvailability: { productId: id },
    RootProductDetailRecommended: { group: { groupId: null, name: 'Související', type: 'RELATED' }, productId: id },
    RootProductDetailAddReview: { item: account.second },
    RootProductReviews: { productId: id, reviewRestriction: 'ALLOW' },
    RootProductPriceHistory: { productId: id, productName: name },
    RootProductCompare: undefined,
    RootFavorites: undefined,
  }
  const guest: GuestParamList = {
    UnAuth: undefined,
    UserSignIn: undefined,
    UserSignUp: undefined,
    RootSignIn: undefined,
    RootSignUp: undefined,
  }
  const signedIn: AuthUserParamList = {
    UserRyx: undefined,
    UserFavorites: undefined,
    DeliveryAddress: undefined,
    ComplaintList: undefined,
    Orders: undefined,
    BonusClub: undefined,
    OrderDetail: { order: { id: order.orderId } },
    OrderEdit: { order: { id: order.orderId, orderRows: order.orderRows, currencySymbol: order.currencySymbol } },
    Reviews: undefined,
    ReviewUpdate: { reviewId: review.id },
    ReviewDetail: { reviewId: review.id },
    WatchDogs: undefined,
    MyContent: undefined,
    MyPurchases: undefined,
    Settings: undefined,
    Privacy: undefined,
    ComplaintForm: {
      product: account.product,
      bought: Date.now(),
      warrantyExpiration: Date.now(),
      orderId: order.orderId,
      orderNumber: order.orderNumber,
      serialNumbers: ['351234567890121'],
      deliveryRowId: '1',
    },
    UserInvoices: undefined,
    UserDeliveryNotes: undefined,
    Vouchers: undefined,
    UserDeliverySearchNotes: undefined,
    ComplaintProductListPage: undefined,
    ComplaintsMenu: undefined,
    FinishedComplaint: undefined,
    PersonalData: undefined,
    AddDeliveryAddress: undefined,
    UpdateDeliveryAddress: { address },
    UserProductLists: undefined,
    UserProductListDetail: { listId: list.id },
    UserProductCompare: undefined,
    UserDiscussionContributions: undefined,
    Insurances: undefined,
    InsurancesSearch: undefined,
    TechQuestionsSearch: undefined,
    TechQuestionsProductDetail: { product },
    TechQuestionsReviewsDiscussions: { productId: id, productName: name },
    AdditionalSettings: undefined,
  }
  const choose = (pages: object): Record<string, object | undefined> =>
    Object.fromEntries(Object.entries(pages).filter(([name]) => name.includes(word)))
  const pages = { guest: choose({ ...everybody, ...guest }), signedIn: choose({ ...everybody, ...signedIn }) }
  if (Object.keys({ ...pages.guest, ...pages.signedIn }).length === 0) {
    throw new Error(`No page has "${word}" in its route's name, see src/navigation/routes.ts`)
  }
  return pages
}
