import { useEffect, useRef } from 'react'
import type { SellingOption, SellingOptionGroup } from '@/api/records/sellingOption'
import { useInputState } from '@/components/inputs/useInputState'

/** How a row of the choice is paid. Rows stand in this order. */
export const OptionType = { BASIC: 0, MONEY_ONLY: 1, MONEY_WITH_POINTS: 2 } as const
export type OptionType = (typeof OptionType)[keyof typeof OptionType]

/** Ends the id of a row that is paid partly with points. The other row of the same option has the id alone. */
export const ID_POSTFIX = '-with-points'

export const enhanceOptionIdWithPoints = (id = '', isWithPoints = false) => (id && isWithPoints ? id + ID_POSTFIX : id)

type OptionRow = { id: string; type: OptionType; option: SellingOption }

const createRows = (option: SellingOption, canSpendPoints: boolean): OptionRow[] => {
  const { id, price, chosen, chosenReducedMode } = option
  if (!price || price.fullPriceInclVat === 0) {
    return [{ id, type: OptionType.BASIC, option }]
  }
  const rows: OptionRow[] = [{ id, type: OptionType.MONEY_ONLY, option }]
  return price.priceInPoints && (canSpendPoints || (chosen && chosenReducedMode))
    ? [...rows, { id: enhanceOptionIdWithPoints(id, true), type: OptionType.MONEY_WITH_POINTS, option }]
    : rows
}

const getOrderPrice = ({ option }: OptionRow) => option.price?.fullPriceExclVat ?? 0

/** Every way to buy one of the options. One chosen for points stays, even for a customer who cannot spend any. */
export const getOptionRows = (options: readonly SellingOption[], canSpendPoints: boolean) =>
  options
    .flatMap((option) => createRows(option, canSpendPoints))
    .sort((first, second) => first.type - second.type || getOrderPrice(first) - getOrderPrice(second))

/** The choice that the customer is about to confirm. It starts anew whenever the basket's own one changes. */
export const useSelectOption = ({ options }: SellingOptionGroup) => {
  const chosen = options.find((option) => option.chosen)
  const [rowId, drawChoice] = useInputState(enhanceOptionIdWithPoints(chosen?.id, chosen?.chosenReducedMode))
  // A phone reports the choice and the press that confirms it before it draws.
  const newestId = useRef(rowId)
  useEffect(() => {
    newestId.current = rowId
  }, [rowId])

  const setSelectedOption = (id: string) => {
    newestId.current = id
    drawChoice(id)
  }
  const getSelectedOption = () => ({
    id: newestId.current.replace(ID_POSTFIX, ''),
    reducedMode: newestId.current.includes(ID_POSTFIX),
  })

  return { selectedRowId: rowId, setSelectedOption, getSelectedOption }
}
