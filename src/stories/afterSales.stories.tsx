import { type ComponentProps, useState } from 'react'
import type { PagerInfo } from '@/api/paging'
import type { InsuranceContractRecord, InvoiceRecord, VoucherRecord } from '@/api/records/afterSales'
import { useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import type { MediaAsset } from '@/platform/media/mediaPicker.types'
import { ComplaintConfirmation } from '@/screens/orders/complaints/ComplaintConfirmation'
import { ComplaintForm } from '@/screens/orders/complaints/ComplaintForm'
import { ComplaintProduct } from '@/screens/orders/complaints/ComplaintProduct'
import { ComplaintProductList } from '@/screens/orders/complaints/ComplaintProductList'
import { FinishedComplaint } from '@/screens/orders/complaints/FinishedComplaintPage'
import { BillsList } from '@/screens/orders/documents/BillsList'
import { DeliveryNote } from '@/screens/orders/documents/DeliveryNote'
import { DeliveryNotePage, SearchInDeliveryNotePage } from '@/screens/orders/documents/DeliveryNoteLists'
import { InsuranceContract } from '@/screens/orders/insurance/InsuranceContract'
import {
  InsuranceContractsPage,
  InsuranceSearchEmptyComponent,
} from '@/screens/orders/insurance/InsuranceContractsPage'
import { VouchersList } from '@/screens/orders/vouchers/VouchersList'
import { BillsListSearch } from './documents/BillsListSearch'
import { CatalogueCenterView, CatalogueView, stretched } from './frames'
import {
  complaintProductsA,
  complaintProductsB,
  complaintProductsC,
  complaintProductsD,
  FakeProduct,
  FakeProduct2,
  fakeComplaintProductItem,
  fakeDeliveryNoteWithActions,
} from './records'
import type { StoryGroup } from './registry'

const EMPTY_PAGER: PagerInfo = { itemsTotal: 0, page: 0, pageSize: 0, pagesTotal: 0 }
const ONE_PAGE: PagerInfo = { itemsTotal: 2, page: 1, pageSize: 30, pagesTotal: 1 }
const MANY_PAGES: PagerInfo = { itemsTotal: 2, page: 1, pageSize: 5, pagesTotal: 30 }

const Confirmation = () => {
  const dialog = useModal(true)
  return (
    <ComplaintConfirmation
      data={complaintProductsA}
      isVisible={dialog.isVisible}
      close={dialog.close}
      toComplaintForm={() => Popup.show('Button pressed')}
    />
  )
}

const Complaint = () => {
  const [description, setDescription] = useState('')
  const [resolution, setResolution] = useState<string>()
  const [isResolutionFocused, setIsResolutionFocused] = useState(false)
  const [images, setImages] = useState<MediaAsset[]>([])
  const [isErrorVisible, setIsErrorVisible] = useState(false)

  return (
    <ComplaintForm
      data={complaintProductsA}
      description={description}
      setDescription={setDescription}
      images={images}
      setImages={setImages}
      label="Požadovaný způsob vyřízení *"
      items={{ 0: { label: 'Oprava' }, 1: { label: 'Reklamace' } }}
      value={resolution}
      onValueChange={setResolution}
      focused={isResolutionFocused}
      onFocused={() => setIsResolutionFocused(true)}
      variant="NORMAL"
      errorVisible={isErrorVisible}
      submitForm={() => (description === '' ? setIsErrorVisible(true) : Popup.show('Complaint submitted'))}
    />
  )
}

const Purchases = ({ page }: { page: NonNullable<ComponentProps<typeof ComplaintProductList>['productData']>[0] }) => {
  const [searchText, setSearchText] = useState('')
  return (
    <ComplaintProductList
      productData={[page]}
      isValidating={false}
      setSize={async () => undefined}
      onPageChange={noop}
      newComplaint={() => Popup.show('Button clicked')}
      searchText={searchText}
      setSearchText={setSearchText}
    />
  )
}

const INVOICE = {
  date: 1604053800000,
  paidWithVat: FakeProduct.normalPrice,
  amountWithVat: FakeProduct.normalPrice,
}
const INVOICES: InvoiceRecord[] = [
  { ...INVOICE, code: '20201030457', orderId: '20201030011', orderCode: '20201030011' },
  { ...INVOICE, code: '2010304580', orderId: '2010300012', orderCode: '2010300012' },
]
const BILLS = { pager: ONE_PAGE, setPage: noop, onLoadMore: noop, isValidating: false }

const FoundInvoices = () => {
  const [searchText, setSearchText] = useState('')
  return (
    <BillsListSearch
      {...BILLS}
      items={INVOICES.map((invoice) => ({ ...invoice, orderCode: invoice.code }))}
      searchText={searchText}
      setSearchText={setSearchText}
    />
  )
}

const CONTRACT: InsuranceContractRecord = {
  title: 'Pojištění proti poškození a krádeži na 1 rok',
  product: FakeProduct,
  active: true,
  orderCode: '22030708',
  orderId: '30815',
  expirationDate: String(Date.UTC(2022, 2, 7, 8, 30)),
}
const INACTIVE_CONTRACT = { ...CONTRACT, active: false }

const Contract = ({ contract }: { contract: InsuranceContractRecord }) => (
  <InsuranceContract
    insuranceInfo={contract}
    productDetailHandler={() => Popup.show('Show product detail.')}
    orderDetailHandler={() => Popup.show('Open order.')}
  />
)

const Contracts = ({ items, pager }: { items: InsuranceContractRecord[]; pager: PagerInfo }) => (
  <InsuranceContractsPage
    pagedRead={{ data: [{ items, pager }], isValidating: false, setSize: async () => undefined }}
    contractListHandle={null}
    isPagerVisible={false}
    onPageChange={noop}
    productDetailHandler={() => Popup.show('Open product detail.')}
    orderDetailHandler={() => Popup.show('Open order.')}
  />
)

const DATED = { date: 1659218400000, infoUrl: null, activationUrl: null, emissionType: 'CUSTOM_CODE' } as const
const NO_CODE = 'XXX-XXXX-XXX-XXXX'
const SUBSCRIPTION = {
  ...DATED,
  title: 'Televize na 2 měsíce',
  text: 'Předplatné televize na dva měsíce zdarma',
  code: '482-115-907',
  orderCode: '22073101',
  orderId: `ORD.2207-${'A'.repeat(17)}`,
  emissionId: '4001',
  activationUrl: 'https://televize.test/uplatnit',
}
const DISCOUNT = {
  ...DATED,
  title: 'Sleva 500 Kč',
  text: 'Na další nákup nad 5 000 Kč',
  code: NO_CODE,
  orderCode: '2207310015',
  orderId: `ORD.22073100-${'A'.repeat(13)}`,
  emissionId: '4002',
}
const VOUCHERS: VoucherRecord[] = [
  { ...SUBSCRIPTION, state: 'ASSIGNED', infoUrl: 'https://televize.test/o-sluzbe' },
  { ...DISCOUNT, state: 'WAITING' },
  { ...SUBSCRIPTION, state: 'FUTURE', emissionType: 'DISCOUNT_CODE' },
  { ...DISCOUNT, state: 'EXPIRED' },
  // A hyphen counts as a code: only a dash means that there is none.
  { ...DISCOUNT, state: 'EXPIRED', code: '-' },
  { ...SUBSCRIPTION, state: 'USED' },
  { ...DISCOUNT, state: 'CANCELLED' },
]

const Vouchers = ({ items }: { items: VoucherRecord[] }) => (
  <VouchersList
    items={items}
    pager={{ ...ONE_PAGE, itemsTotal: items.length }}
    selectedFlag="ALL"
    onSelectPress={noop}
    onOrderPress={() => Popup.show('Button pressed')}
    onPageChange={noop}
    isValidating={false}
    voucherListHandle={null}
  />
)

export const afterSalesStories: StoryGroup[] = [
  { title: 'ComplaintConfirmation', frame: CatalogueCenterView, stories: { confirmComplaint: Confirmation } },
  {
    title: 'ComplaintProduct',
    frame: CatalogueView,
    stories: { simple: () => <ComplaintProduct item={fakeComplaintProductItem} /> },
  },
  { title: 'complaintForm', frame: CatalogueView, style: stretched, stories: { ComplaintForm: Complaint } },
  {
    title: 'ComplaintProductList',
    frame: CatalogueView,
    stories: {
      'List of products for complaint': () => (
        <Purchases
          page={{
            items: [complaintProductsA, complaintProductsB, complaintProductsC, complaintProductsD],
            pager: { page: 1, pageSize: 30, pagesTotal: 5, itemsTotal: 4 },
          }}
        />
      ),
      'Empty list of products for complaint': () => (
        <Purchases page={{ items: [], pager: { ...ONE_PAGE, itemsTotal: 0 } }} />
      ),
    },
  },
  {
    title: 'FinishedComplaint',
    frame: CatalogueView,
    style: stretched,
    stories: { 'Screen after complaint': () => <FinishedComplaint onPress={() => Popup.show('Clicked on button')} /> },
  },
  {
    title: 'BillsList',
    frame: CatalogueView,
    stories: { default: () => <BillsList {...BILLS} items={INVOICES} value="Default value" onSelectPress={noop} /> },
  },
  { title: 'BillsListSearch', frame: CatalogueView, stories: { page: FoundInvoices } },
  {
    title: 'DeliveryNote',
    frame: CatalogueView,
    stories: { default: () => <DeliveryNote deliveryNote={fakeDeliveryNoteWithActions} /> },
  },
  {
    title: 'DeliveryNotesPage',
    frame: CatalogueView,
    stories: {
      default: () => <DeliveryNotePage data={[fakeDeliveryNoteWithActions]} pager={MANY_PAGES} setPage={noop} />,
      'no delivery notes': () => <DeliveryNotePage data={[]} pager={EMPTY_PAGER} setPage={noop} />,
    },
  },
  {
    title: 'SearchInDeliveryNotesPage',
    frame: CatalogueView,
    stories: {
      default: () => (
        <SearchInDeliveryNotePage
          data={[fakeDeliveryNoteWithActions]}
          pager={MANY_PAGES}
          setPage={noop}
          setSearchText={noop}
        />
      ),
      'nothing found': () => (
        <SearchInDeliveryNotePage data={[]} pager={EMPTY_PAGER} setPage={noop} setSearchText={noop} />
      ),
    },
  },
  {
    title: 'InsuranceContract',
    frame: CatalogueView,
    stories: {
      'active insurance': () => <Contract contract={CONTRACT} />,
      'unactive insurance': () => <Contract contract={INACTIVE_CONTRACT} />,
    },
  },
  {
    title: 'InsuranceContractsPage',
    frame: CatalogueView,
    stories: {
      default: () => (
        <Contracts
          items={[CONTRACT, { ...INACTIVE_CONTRACT, product: FakeProduct2, orderCode: '2203070816', orderId: '30816' }]}
          pager={MANY_PAGES}
        />
      ),
      'no insurance contracts': () => <Contracts items={[]} pager={EMPTY_PAGER} />,
    },
  },
  {
    title: 'InsuranceSearchEmptyComponent',
    frame: CatalogueView,
    stories: { default: () => <InsuranceSearchEmptyComponent onPress={noop} /> },
  },
  {
    title: 'Vouchers',
    frame: CatalogueView,
    stories: { default: () => <Vouchers items={VOUCHERS} />, empty: () => <Vouchers items={[]} /> },
  },
]
