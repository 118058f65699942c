import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { isDefined } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const OrderTableDetail = ({ order }: { order: OrderRecord }) => {
  const labelColor = useColors()['text-note']
  const { orderDate, orderNumber, price, currencySymbol } = order

  return (
    <View style={styles.table}>
      <View style={styles.row}>
        <Typography caption color={labelColor}>
          Datum objednávky
        </Typography>
        <Typography caption>{TimeUtils.getLocalDate(orderDate, TimeUtils.format.fullDateFormat)}</Typography>
      </View>
      <View style={styles.row}>
        <Typography caption color={labelColor}>
          Číslo objednávky
        </Typography>
        <Pressable
          role="button"
          aria-label={`Zkopírovat číslo objednávky ${orderNumber}`}
          hitSlop={12}
          onPress={() => copyText(orderNumber)}
        >
          <Typography caption testID="testIDOrderDetailOrderNumber">
            {orderNumber}
          </Typography>
        </Pressable>
      </View>
      {isDefined(price) && (
        <View style={styles.row}>
          <Typography caption color={labelColor}>
            Cena s DPH
          </Typography>
          <Typography caption testID="testIDOrderDetailPrice">
            {getPriceAdvanced({ price, zeroResult: 'NUMBER', withRoundedResponse: false, symbol: currencySymbol })}
          </Typography>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  table: { gap: gap.gap8 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
})
