import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { MemoInfoBar } from '@/shop/product/InfoBar'
import { gap } from '@/theme/tokens'
import type { SectionProps } from '../page/section'

const SECOND_HAND = ['BAZAAR', 'UNPACKED', 'ALMOST_NEW']

/** Tells that the goods are not new. */
export const MemoProductActionTypeBars = ({ detail }: SectionProps) => {
  const types = getRecords(detail.product.actionTypes).filter((type) => SECOND_HAND.includes(type))
  return (
    types.length > 0 && (
      <View style={styles.bars}>
        {types.map((type) => (
          <MemoInfoBar key={type} actionType={type} />
        ))}
      </View>
    )
  )
}

const styles = StyleSheet.create({ bars: { maxWidth: 150, marginTop: gap.gap12, marginBottom: gap.gap8 } })
