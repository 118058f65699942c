import type { PagedResponse } from '@/api/paging'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { CatalogueView, centerViewStyles } from '../frames'
import { FakeProduct, FakeProduct2 } from '../records'
import type { StoryGroup } from '../registry'
import { ReturnProductsListPage } from './ReturnProductsListPage'
import type { ReturnProductRecord } from './returnRecords'

const createPage = (items: ReturnProductRecord[]): PagedResponse<ReturnProductRecord> => ({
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

const RETURNS = createPage([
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

const handlers = { onPress: () => Popup.show('Button pressed'), onPageChange: noop }

export const returnStories: StoryGroup[] = [
  {
    title: 'ReturnProductsListPage',
    frame: CatalogueView,
    style: centerViewStyles.strechedContainer,
    stories: {
      ReturnProductsListPage: () => <ReturnProductsListPage {...handlers} data={RETURNS} />,
      ReturnProductsListPageEmpty: () => <ReturnProductsListPage {...handlers} data={createPage([])} />,
    },
  },
]
