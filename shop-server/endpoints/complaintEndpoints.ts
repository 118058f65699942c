import { randomInt, randomUUID } from 'node:crypto'
import { z } from 'zod'
import type { StateCodeEnum } from '@/api/records/afterSales'
import type { CallContext, Endpoints } from '../Call.ts'
import { simplify } from '../catalogue/searching.ts'
import { readPurchases } from '../orders/afterSales.ts'
import { COMPLAINT_STATES } from '../orders/sampleAfterSales.ts'
import { getPage } from '../paging.ts'
import { badRequest, notFound } from '../ShopFailure.ts'
import { checkFiles } from '../uploads.ts'
import { searchBody } from './catalogueEndpoints.ts'

const listComplaints =
  (...states: StateCodeEnum[]) =>
  ({ customer, query }: CallContext) =>
    getPage(
      customer.complaints.filter(({ statecode }) => states.length === 0 || states.includes(statecode)),
      query,
    )

const RESOLUTIONS = { 1: 'Oprava', 2: 'Výměna', 3: 'Vrácení peněz' }

const complaint = z.object({
  stockItemId: z.string(),
  serialNumber: z.string(),
  description: z.string().min(1).max(1000),
  deliveryRowId: z.string(),
  liquidationTypeId: z.enum(['1', '2', '3']),
})

const fileComplaint = async (call: CallContext) => {
  const { customer, environment } = call
  const form = await call.readForm()
  const { data } = complaint.safeParse(Object.fromEntries(form))
  if (!data) {
    throw badRequest('Reklamace není úplná.')
  }
  const purchase = readPurchases(call).find(
    ({ deliveryRowId, product, serialNumbers }) =>
      deliveryRowId === data.deliveryRowId &&
      product.id === data.stockItemId &&
      serialNumbers.map(String).includes(data.serialNumber),
  )
  if (!purchase) {
    throw notFound('Takové zboží jste u nás nekoupili.')
  }
  const files = [...form.values()].filter((part) => part instanceof File)
  checkFiles(files)

  const filed = { rmaId: randomUUID(), rmaCode: `RE${randomInt(20_000_000, 99_999_999)}` }
  customer.complaints.unshift({
    ...filed,
    statecode: 'NEW',
    disputeStateInfo: COMPLAINT_STATES.NEW,
    stateDate: environment.now(),
    product: purchase.product,
    disputeStateMessage: `${RESOLUTIONS[data.liquidationTypeId]} ${data.serialNumber}: ${data.description} (${files.map(({ name }) => name).join(', ')})`,
  })
  return filed
}

export const complaintEndpoints = {
  'GET 1.0/rma': listComplaints(),
  'GET 1.0/rma/cancelled': listComplaints('CANCELLED'),
  'GET 1.0/rma/sent-to-service': listComplaints('ACCEPTED_FROM_CUSTOMER', 'SENT_TO_SERVICE', 'RECEIVED_FROM_SERVICE'),
  'GET 1.0/rma/new': listComplaints('NEW'),
  'GET 1.0/rma/finished': listComplaints('FINISHED', 'FINISHED_ACCEPTED', 'FINISHED_NON_ACCEPTED'),
  'POST 1.1/rma/products': (call) => {
    const text = simplify(call.read(searchBody).query.trim())
    return getPage(
      readPurchases(call).filter(({ product }) => simplify(product.name).includes(text)),
      call.query,
    )
  },
  'POST 1.0/rma': fileComplaint,
} satisfies Endpoints
