import type { PagedResponse } from '@/api/paging'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { CatalogueView, stretched } from './frames'
import { FakeProduct, FakeProduct2 } from './records'
import type { StoryGroup } from './registry'
import { ReturnableProductsPage } from './returns/ReturnableProductsPage'
import { ReturnProductForm } from './returns/ReturnProductForm'
import { ReturnProductFormFinish } from './returns/ReturnProductFormFinish'
import { ReturnProductsListPage } from './returns/ReturnProductsListPage'
import type { ReturnableProductRecord, ReturnProductRecord } from './returns/returnRecords'

const createPage = <Item,>(items: Item[]): PagedResponse<Item> => ({
  items,
  pager: { itemsTotal: items.length, page: 1, pageSize: 20, pagesTotal: 1 },
})

const RETURN = {
  orderId: 'ORD.30123456-AAAAAAAAAAAAA',
  orderNumber: 3012345678,
  createDate: Date.UTC(2026, 3, 2, 10),
  reasonId: '1',
  serialNumber: 351234567890121,
}

const RETURNS = createPage<ReturnProductRecord>([
  {
    ...RETURN,
    product: FakeProduct,
    stateCode: 'NEW',
    disputeStateInfo: 'Nové vrácení',
    rmaReturnFormId: 'VR10000001',
    rmaReturnId: '1',
  },
  {
    ...RETURN,
    product: FakeProduct2,
    stateCode: 'CANCELLED',
    disputeStateInfo: 'Vrácení bylo zrušeno',
    rmaReturnFormId: 'VR10000002',
    rmaReturnId: '2',
  },
])

const RETURNABLE: ReturnableProductRecord = {
  product: FakeProduct,
  latestReturnDate: '1666777888',
  orderId: 'obj1',
  orderNumber: 301234,
}
const RETURNABLES = createPage([
  RETURNABLE,
  { product: FakeProduct2, latestReturnDate: '866777888', orderId: 'obj2', orderNumber: 3012345 },
])

const reportPress = () => Popup.show('Button pressed')
const handlers = { onPress: reportPress, onPageChange: noop }

export const returnStories: StoryGroup[] = [
  {
    title: 'ReturnableProductsPage',
    frame: CatalogueView,
    style: stretched,
    stories: {
      ReturnableProductsPage: () => <ReturnableProductsPage {...handlers} data={RETURNABLES} toOrders={reportPress} />,
      ReturnableProductsPageEmpty: () => (
        <ReturnableProductsPage {...handlers} data={createPage([])} toOrders={reportPress} />
      ),
    },
  },
  {
    title: 'ReturnProductForm',
    frame: CatalogueView,
    style: stretched,
    stories: {
      default: () => (
        <ReturnProductForm
          data={RETURNABLE}
          onSubmit={(_values, { setSubmitting }) => setSubmitting(false)}
          onProductPress={noop}
        />
      ),
    },
  },
  {
    title: 'ReturnProductFormFinish',
    frame: CatalogueView,
    style: stretched,
    stories: { default: () => <ReturnProductFormFinish formNumber="VR10000001" onPress={reportPress} /> },
  },
  {
    title: 'ReturnProductsListPage',
    frame: CatalogueView,
    style: stretched,
    stories: {
      ReturnProductsListPage: () => <ReturnProductsListPage {...handlers} data={RETURNS} />,
      ReturnProductsListPageEmpty: () => <ReturnProductsListPage {...handlers} data={createPage([])} />,
    },
  },
]
