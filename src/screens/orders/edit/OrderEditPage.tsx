import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button, getVariant } from '@/components/buttons/Button'
import { TextArea } from '@/components/inputs/TextInput'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { DisablePressView } from '@/platform/drawing/DisablePressView'
import { BasketItem } from '@/shop/cart/item/BasketItem'
import { getPriceInfoFromOrderRow } from '@/shop/order/moneyInfo'
import { gap } from '@/theme/tokens'
import { getFirstCounts, isEditable } from './orderEditing'
import { useEditOrderAction } from './useEditOrderAction'

export const OrderEditPage = ({ route }: ScreenProps<'OrderEdit'>) => {
  const { order } = route.params
  const [counts, setCounts] = useState(() => getFirstCounts(order.orderRows))
  const [note, setNote] = useState(order.note)
  const [isNoteFocused, setIsNoteFocused] = useState(false)
  const { onSavePress, isLoading } = useEditOrderAction(order, counts, note)

  const change = (place: number, getCount: (count: number) => number) =>
    setCounts((current) => current.map((count, other) => (other === place ? getCount(count) : count)))

  return (
    <DisablePressView isPressDisabled={isLoading}>
      <Template padding fullscreen>
        {order.orderRows.map((row, place) => {
          const quantity = counts[place] ?? 0
          return isEditable(row) && quantity > 0 ? (
            <BasketItem
              // biome-ignore lint/suspicious/noArrayIndexKey: rows keep their places, and two can hold the same product
              key={place}
              product={row.product}
              moneyInfo={{ ...getPriceInfoFromOrderRow(row, order.currencySymbol), quantity }}
              infoText={`${row.blocked} ks blokováno`}
              increment={() => change(place, (count) => count + 1)}
              decrement={() => change(place, (count) => count - 1)}
              remove={() => change(place, () => 0)}
              withBottomMargin
            />
          ) : null
        })}
        <Typography h3 bold role="heading" marginTop={gap.gap12} marginBottom={gap.gap12}>
          Doplňující informace
        </Typography>
        <TextArea
          label="Poznámka"
          text={note ?? ''}
          onChangeText={setNote}
          focused={isNoteFocused}
          onFocused={() => setIsNoteFocused(true)}
          onBlur={() => setIsNoteFocused(false)}
        />
        <Button variant={getVariant(isLoading, false)} onPress={onSavePress} style={styles.save}>
          Uložit změny
        </Button>
      </Template>
    </DisablePressView>
  )
}

const styles = StyleSheet.create({ save: { marginTop: 'auto' } })
