import type { InvoiceRecord } from '@/api/records/afterSales'
import type { CallContext, Endpoints } from '../Call.ts'
import { simplify } from '../catalogue/searching.ts'
import {
  isAfterDueDate,
  isUnpaid,
  readDeliveryNotes,
  readInsurances,
  readInvoices,
  readVouchers,
} from '../orders/afterSales.ts'
import { createPdf } from '../pages/createPdf.ts'
import { getPage } from '../paging.ts'
import { notFound } from '../ShopFailure.ts'

const listInvoices = (isListed: (invoice: InvoiceRecord, now: number) => boolean) => (call: CallContext) =>
  getPage(
    readInvoices(call).filter((invoice) => isListed(invoice, call.environment.now())),
    call.query,
  )

const createDocument = (documents: { code: string; orderCode: string }[], code: string, title: string) => {
  const document = documents.find((known) => known.code === code)
  if (!document) {
    throw notFound('Doklad neexistuje.')
  }
  return { code, pdf: createPdf(['Ryxshop', `${title} ${code}`, `Objednávka ${document.orderCode}`]) }
}

const listNotes = (call: CallContext) => getPage(readDeliveryNotes(call), call.query)

export const documentEndpoints = {
  'GET 1.0/invoice': listInvoices(() => true),
  'GET 1.0/invoice/unpaid': listInvoices(isUnpaid),
  'GET 1.0/invoice/afterDueDate': listInvoices(isAfterDueDate),
  'GET 1.0/invoice/:invoiceCode/pdf': (call) =>
    createDocument(readInvoices(call), call.param('invoiceCode'), 'Faktura'),
  'GET 1.0/delivery': listNotes,
  'GET 1.0/delivery/': listNotes,
  'GET 1.0/delivery/:searchText': (call) =>
    getPage(
      readDeliveryNotes(call).filter(({ code }) => code.includes(call.param('searchText'))),
      call.query,
    ),
  'GET 1.0/delivery/:noteCode/pdf': (call) =>
    createDocument(readDeliveryNotes(call), call.param('noteCode'), 'Dodací list'),
  'GET 1.0/insurance': (call) => getPage(readInsurances(call), call.query),
  'GET 1.0/insurance/:searchText': (call) => {
    const text = simplify(call.param('searchText'))
    return getPage(
      readInsurances(call).filter(({ product, title, orderCode }) =>
        simplify(`${product.name} ${title} ${orderCode}`).includes(text),
      ),
      call.query,
    )
  },
  'GET 1.0/voucher': (call) => getPage(readVouchers(call), call.query),
  'GET 1.0/voucher/:state': (call) =>
    getPage(
      readVouchers(call).filter(({ state }) => state === call.param('state').toUpperCase()),
      call.query,
    ),
} satisfies Endpoints
