import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Typography } from '@/components/texts/Typography'
import { colors, gap } from '@/theme/tokens'
import type { SectionProps } from '../page/section'

const STICKERS = new Map([
  ['NEWS', { text: 'Novinka', color: colors.greenLighten8 }],
  ['INSTANT_DISCOUNT', { text: 'Extra sleva', color: colors.greenLighten8 }],
  ['RYX', { text: 'RYX doporučuje', color: colors.red }],
  ['FREE_SHIPPING', { text: 'Doprava zdarma', color: colors.green }],
  ['PREORDER', { text: 'Předobjednávka', color: colors.navyLighten1 }],
  ['EXTENDED_WARRANTY', { text: 'Prodloužená záruka', color: colors.purple }],
  ['PRICE', { text: 'Výprodej', color: colors.navy }],
])

const SingleSticker = ({ text, color }: { text: string; color: string }) => (
  <View style={[styles.sticker, { backgroundColor: color }]}>
    <Typography caption white>
      {text}
    </Typography>
  </View>
)

/**
 * What is special about the product. An empty row keeps its height, because the stickers may be known later than the
 * photo below.
 */
export const MemoProductDetailStickers = ({ detail }: SectionProps) => (
  <View style={styles.row}>
    {getRecords(detail.product.actionTypes).map((type) => {
      const sticker = STICKERS.get(type)
      return sticker && <SingleSticker key={type} {...sticker} />
    })}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: gap.gap4,
    minHeight: gap.gap12 + 26,
    paddingTop: gap.gap12,
    paddingLeft: gap.gap12,
    backgroundColor: colors.white,
  },
  sticker: { borderRadius: 10, paddingHorizontal: 10, paddingVertical: gap.gap4, marginRight: 5 },
})
