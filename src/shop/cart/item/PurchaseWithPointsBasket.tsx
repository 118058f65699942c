import { StyleSheet, View } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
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
    <View style={styles.row}>
      <CheckBox checked={pointsChecked} onPress={onPress} label="Chci výhodnější cenu za body" />
      <Typography caption style={styles.text}>
        Chci výhodnější cenu za {getPriceAdvanced({ price })}
        <AddedPoints caption points={points} />
      </Typography>
    </View>
  </View>
)

const styles = StyleSheet.create({
  box: { marginTop: gap.gap8, padding: gap.gap12, borderRadius: 3 },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: gap.gap8 },
  text: { flex: 1, marginLeft: gap.gap12 },
})
