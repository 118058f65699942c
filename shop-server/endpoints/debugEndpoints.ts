import type { CallContext, Endpoints } from '../Call.ts'
import { findProducts } from '../catalogue/listing.ts'
import { notFound, ShopFailure } from '../ShopFailure.ts'

const EMPTY = { typeId: 'nic', title: 'Typ bez produktů', productIds: [] }
const FAILING = { typeId: 'chyba', title: 'Chyba serveru', productIds: [] }

const getTestCases = ({ environment }: CallContext) => [...environment.catalogue.sample.testCases, EMPTY, FAILING]

export const debugEndpoints = {
  'GET 1.0/debug/test-cases/products': (call) => getTestCases(call).map(({ typeId, title }) => ({ typeId, title })),
  'GET 1.0/debug/test-cases/products/:testCaseId': (call) => {
    const testCase = getTestCases(call).find(({ typeId }) => typeId === call.param('testCaseId'))
    if (!testCase) {
      throw notFound('Tento typ neexistuje.')
    }
    if (testCase === FAILING) {
      throw new ShopFailure(500, 1030, 'Nastala neočekávaná chyba.')
    }
    return findProducts(call, testCase.productIds)
      .slice(0, Number(call.query.get('count')) || undefined)
      .map(({ item: { id, name, thumbUrl } }) => ({ id, name, thumbUrl }))
  },
} satisfies Endpoints
