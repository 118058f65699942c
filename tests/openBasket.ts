import type { CartUpdateItem } from '@/api/records/cart'
import { openFakeShop } from './fakeShop'

type Refusal = { status: number; body?: { message: string }; partId?: string }

/** A shop that keeps the basket's lines as the real one does, and can refuse to change them, or only sets with a part. */
export const openBasket = (kept: CartUpdateItem[], refusal?: Refusal) => {
  let lines = kept
  const shop = openFakeShop({
    'GET 1.2/cart': () => ({
      delay: 300,
      body: {
        items: lines.map(({ productId, count, dependentStockItemIds = [] }) => ({
          product: {
            id: productId,
            vanillaData: { vanillaGroup: dependentStockItemIds.map((groupId) => ({ groupId })) },
          },
          count,
          prices: { totalPrice: {} },
          hooks: [
            ...dependentStockItemIds.map((id) => ({ product: { id }, sellingOption: false, prices: {} })),
            { product: { id: 'insurance' }, sellingOption: true, prices: {} },
          ],
        })),
        summaryPriceIncludingDiscount: {},
      },
    }),
    'POST 1.0/cart': ({ body = '[]' }) => {
      const changes: CartUpdateItem[] = JSON.parse(body)
      if (
        refusal &&
        (!refusal.partId || changes.some((line) => line.dependentStockItemIds?.includes(refusal.partId ?? '')))
      ) {
        return refusal
      }
      const others = lines.filter(({ productId }) => !changes.some((line) => line.productId === productId))
      lines = [...others, ...changes.filter(({ count }) => count > 0)]
      return { delay: 300 }
    },
    'POST 1.0/cart/selling-option': {},
    'POST 1.0/cart/price-mode': {},
    'POST 1.0/cart/discount': {},
    'POST 1.0/cart/clear': {},
  })
  return {
    getCalls: () => shop.calls.map(({ name }) => name),
    getWrites: () => shop.calls.filter(({ name }) => name.startsWith('POST')).map(({ body }) => body),
  }
}
