import { Popup } from '@/core/Popup'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { createRecords } from '../../fixtures/records/createRecords'
import { SALE } from '../../fixtures/records/magazine'

/** All stories share the records: whoever changed one would change it for the others. */
const freeze = <Value>(value: Value): Value => {
  if (typeof value === 'object' && value !== null && !Object.isFrozen(value)) {
    Object.values(Object.freeze(value)).forEach(freeze)
  }
  return value
}

const records = createRecords(BUILD_SETTINGS.imageHost)
if (__DEV__) {
  freeze(records)
}

export const {
  ARTICLE_MOCK,
  FakeOrderNew,
  FakeOrderRow,
  FakeProduct,
  FakeProduct2,
  complaintProductsA,
  complaintProductsB,
  complaintProductsC,
  complaintProductsD,
  configurationGroupMock,
  fakeCart,
  fakeCartAssembly,
  fakeComplaintProductItem,
  fakeDeliveryNote,
  fakeDiscountCartItem,
  fakeDiscussionThread,
  fakeFullProduct,
  fakeHooks,
  fakeProductCartItem,
  fakeRealProducts,
  fakeRecommendedProducts,
  fakeReviews,
  fakeSellingOptionGroups,
  fakeTechQuestionsProductList,
  filter,
  items,
  mockedDiscount,
  pager,
  techQuestionsProduct,
} = records

export const fakeDeliveryNoteWithActions = {
  ...fakeDeliveryNote,
  onCodePress: () => Popup.show('On code press'),
  onOrderPress: () => Popup.show('On order press'),
  onInvoicePress: () => Popup.show('On invoice press'),
}

export const mockedCategorySaleWithCategoryPress = { onPress: () => Popup.show('press'), ...SALE }
export const mockedCategorySaleWithOnPress = mockedCategorySaleWithCategoryPress
