import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import type { CartItem } from '@/api/records/cart'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { findProductLine } from './cartLines'
import type { CartTurn } from './createCartWriter'

type Choice = { name: string; request: RequestApiDef }

/** The customer's choices for a line, each with the call that asks the shop for it. A voucher is a line of its own. */
const getChoices = ({ sellingOptionGroups = [], prices, discount }: CartItem, stockItemId: string): Choice[] => [
  ...sellingOptionGroups
    .flatMap(({ options }) => options)
    .filter(({ chosen, price }) => chosen && price)
    .map(({ id, label, chosenReducedMode }) => ({
      name: label,
      request: {
        ...REQUEST_API.UPDATE_SELLING_OPTIONS(),
        data: { sellingOptionId: id, stockItemId, reducedMode: !!chosenReducedMode },
      },
    })),
  ...(prices?.reducedPriceMode
    ? [{ name: 'cena za body', request: REQUEST_API.PRICE_MODE([{ stockItemId, reducedPrice: true }]) }]
    : []),
  ...(discount ? [{ name: `kód ${discount.code}`, request: REQUEST_API.ADD_DISCOUNT(discount.code) }] : []),
]

/** The line of a product, and the vouchers, which the shop removes with the last goods. */
export const getInheritedLines = (lines: readonly CartItem[] = [], productId: string) =>
  lines.filter(({ product, discount }) => discount || product.id === productId)

/**
 * Gives a new line what was chosen for the former ones, such as services. The customer is told what the shop refuses;
 * nothing is undone. A line that existed before (`isJoined`) keeps its own choices: else more pieces than before would
 * pay for them.
 */
export const inheritChoices = async (
  { getRecord, send }: CartTurn,
  productId: string,
  formerLines: readonly CartItem[],
  isJoined = false,
) => {
  const chosen = formerLines.flatMap((line) => getChoices(line, productId))

  const findMissing = async () => {
    const { items } = await getRecord({ isNew: true })
    if (!findProductLine(items, productId)) {
      return []
    }
    const present = getInheritedLines(items, productId).flatMap((line) => getChoices(line, productId))
    const calls = present.map(({ request }) => JSON.stringify(request))
    return chosen.filter(({ request }) => !calls.includes(JSON.stringify(request)))
  }

  const missing = chosen.length > 0 ? await findMissing() : []
  for (const { request } of isJoined ? [] : missing) {
    await send(request).catch(noop)
  }
  // The basket alone tells what was refused: an answer can get lost.
  const refused = missing.length > 0 ? await findMissing() : []
  if (refused.length > 0) {
    Popup.show(`Nepodařilo se zachovat: ${refused.map(({ name }) => name).join(', ')}`, 'LONG')
  }
}
