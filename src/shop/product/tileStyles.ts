import { StyleSheet, type TextStyle } from 'react-native'
import type { ColorTable } from '@/theme/colorTokens'
import { colors, fonts, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const write = (fontSize: number, color: string, more?: TextStyle): TextStyle => ({
  fontSize,
  fontFamily: fonts.Regular,
  color,
  ...more,
})

const bold = { fontFamily: fonts.Bold }
const center = { textAlign: 'center' } as const
const struck = { textDecorationLine: 'line-through' } as const
/** Keeps a price from what stands beside it. */
const apart = { marginRight: gap.gap4 }

const createStyles = (table: ColorTable) =>
  StyleSheet.create({
    card: { backgroundColor: table['background-productTile'], borderColor: table['border-productTile'] },
    row: { borderColor: table['border-productTile'] },
    cardName: write(sizes.caption, table['text-primary'], { lineHeight: 18 }),
    rowName: write(sizes.caption, table['text-timeline-black']),
    description: write(sizes.extra.small, table['text-primary'], { marginBottom: gap.gap12 }),
    ratingCount: write(sizes.caption, table['text-quinary'], { paddingLeft: 2 }),
    ratingPercent: write(sizes.caption, colors.orange, bold),
    price: write(sizes.h3, table['text-primary'], bold),
    actionPrice: write(sizes.h3, table['text-productTile-actionPrice'], { ...bold, ...apart }),
    cardOldPrice: write(sizes.extra.small, table['text-primary'], struck),
    rowOldPrice: write(12, table['text-discussion-userDate'], struck),
    discount: write(12, table['text-productTile-actionPrice'], { ...bold, ...apart }),
    points: write(sizes.caption, table['text-points'], { fontFamily: fonts.Medium, marginTop: 2 }),
    unitPrice: write(sizes.extra.small, table['text-productTile-AdditionalInfo']),
    'text-availability-negative': write(11, table['text-availability-negative']),
    'text-availability-positive': write(11, table['text-availability-positive']),
    'text-availability-neutral': write(11, table['text-availability-neutral']),
    center,
    below: { marginTop: 2 },
  })

const sheets = new Map<ColorTable, ReturnType<typeof createStyles>>()

const getStyles = (table: ColorTable) => {
  const known = sheets.get(table)
  if (known) {
    return known
  }
  const created = createStyles(table)
  sheets.set(table, created)
  return created
}

/**
 * The texts and grounds of product tiles, made once for each theme: a listing draws them by the hundred, and a style
 * that is put together while drawing costs as much as the element that it is for.
 */
export const useTileStyles = () => getStyles(useColors())
