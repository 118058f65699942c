import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCopy } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { POPUP } from '@/core/Popup'
import { isNotDefined } from '@/core/presence'
import { getPriceAdvanced } from '@/shop/product/price'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'

/** A code that makes the product cheaper in the basket. A press copies it. */
export const MemoProductDetailDiscount = ({ detail }: SectionProps) => {
  const colors = useColors()
  const { code, nominalValue } = detail.product.instantDiscount ?? {}
  if (isNotDefined(code) || !nominalValue) {
    return null
  }
  const color = colors['text-productDetailDiscount-code']

  return (
    <Pressable
      role="button"
      onPress={() => code && copyText(code, POPUP.copyInstantDiscountCode)}
      style={[styles.box, { backgroundColor: colors['background-productDetailDiscount-box'] }]}
    >
      <View style={styles.texts}>
        <Typography bold size={13}>
          Extra sleva {getPriceAdvanced({ price: nominalValue })}
        </Typography>
        <Typography size={13}>Kód uplatníte v košíku</Typography>
      </View>
      <View
        style={[
          styles.code,
          {
            backgroundColor: colors['background-productDetailDiscount-code'],
            borderColor: colors['border-productDetailDiscount-code'],
          },
        ]}
      >
        <Typography size={13} color={color} style={styles.codeText}>
          Kód:{' '}
          <Typography bold size={13} color={color}>
            {code}
          </Typography>
        </Typography>
        <IconCopy size={16} color={color} />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    marginVertical: gap.gap8,
    padding: gap.gap12,
    borderRadius: border.radiusLarge,
  },
  texts: { flexShrink: 1, marginRight: gap.gap12 },
  code: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    padding: gap.gap8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: border.radiusMedium,
  },
  codeText: { flexShrink: 1, marginRight: gap.gap8 },
})
