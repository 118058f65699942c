import { StyleSheet, View } from 'react-native'
import type { PayType } from '@/api/records/delivery'
import { ListItem } from '@/components/lists/ListItem'
import { Typography } from '@/components/texts/Typography'
import { logPaymantInfo } from '@/core/analyticsEvents'
import { getPaymentSvg } from '@/shop/delivery/icons'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { usePayTypeData, usePayTypesSelect, useSelectedPayType } from '@/state/delivery/payTypeHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getCartPurchaseInfo } from '../cart/cartAnalytics'
import { useLocalCart } from '../cart/useLocalCart'
import { PriceTypography } from '../delivery/PriceTypography'

/** Two payment types can share an id. Only id and code together are unique. */
const getKey = ({ id, paymentCode }: PayType) => `${id}-${paymentCode}`

export const PayMethods = ({ deactivate }: { deactivate: () => void }) => {
  const borderColor = useColors()['border-listItem']
  const payTypes = usePayTypeData()
  const selected = useSelectedPayType()
  const select = usePayTypesSelect()
  const delivery = useSelectedDelivery()
  const { data: cart } = useLocalCart().cartRead

  const choose = (payType: PayType) => {
    select(payType)
    if (cart) {
      void logPaymantInfo({ ...getCartPurchaseInfo(cart), paymentType: payType.id })
    }
    deactivate()
  }

  if (!delivery || !payTypes) {
    return null
  }
  return (
    <View role="radiogroup" style={styles.list}>
      {payTypes.map((payType, index) => (
        <ListItem
          key={getKey(payType)}
          withLeftMargin={false}
          SvgComponent={getPaymentSvg(payType.id, payType.name)}
          icon={{ type: 'radio', checked: selected !== null && getKey(payType) === getKey(selected) }}
          onPress={() => choose(payType)}
          style={index > 0 && { borderTopWidth: 1, borderTopColor: borderColor }}
        >
          <View style={styles.texts}>
            <Typography>{payType.name}</Typography>
            <PriceTypography price={payType.price ?? 0} />
          </View>
        </ListItem>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ list: { marginBottom: 15 }, texts: { flex: 1, paddingVertical: gap.gap8 } })
