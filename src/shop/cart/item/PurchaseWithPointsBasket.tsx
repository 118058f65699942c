import { StyleSheet, View } from 'react-native'
import { CheckBoxRow } from '@/components/inputs/CheckBox'
import { Typography } from '@/components/texts/Typography'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { AddedPoints } from './AddedPoints'

type PurchaseWithPointsBasketProps = { price: number; points: number; pointsChecked: boolean; onPress: () => void }

/** The offer to pay a part of a line's price with loyalty points. */
export const PurchaseWithPointsBasket = ({ price, points, pointsChecked, onPress }: PurchaseWithPointsBasketProps) => (
  <View style={[styles.box, { backgroundColor: useColors()['background-tertiary'] }]}>
    <Typography bold size={12}>
      Snižte si cenu výměnou za body
    </Typography>
    <CheckBoxRow checked={pointsChecked} onPress={onPress}>
      <Typography caption style={styles.text}>
        Chci výhodnější cenu za {getPriceAdvanced({ price })}
        <AddedPoints caption points={points} />
      </Typography>
    </CheckBoxRow>
  </View>
)

const styles = StyleSheet.create({
  box: { marginTop: gap.gap8, padding: gap.gap12, paddingBottom: gap.gap4, borderRadius: 3 },
  text: { flex: 1, marginLeft: gap.gap12 },
})
