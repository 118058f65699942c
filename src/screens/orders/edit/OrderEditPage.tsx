import { type Dispatch, type SetStateAction, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { OrderEditParams } from '@/api/records/order'
import { Button, getVariant } from '@/components/buttons/Button'
import { TextArea } from '@/components/inputs/TextInput'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { DisablePressView } from '@/platform/drawing/DisablePressView'
import { BasketItem } from '@/shop/cart/item/BasketItem'
import { getPriceInfoFromOrderRow } from '@/shop/order/moneyInfo'
import { gap } from '@/theme/tokens'
import { onlyVisibleProducts } from '../onlyVisibleProducts'
import { withOwnCounts } from './orderEditing'
import { useEditOrderAction } from './useEditOrderAction'

type OrderEditPageProps = {
  /** The order with the counts and the note as they are to be. */
  updatedOrder: OrderEditParams
  setUpdatedOrder: Dispatch<SetStateAction<OrderEditParams>>
  noteProps: { isFocused: boolean; onFocused: () => void; onChangeText: (note: string) => void; blur: () => void }
  isLoading: boolean
  onSavePress: () => void
}

export const OrderEditPage = ({
  updatedOrder: { orderRows, note, currencySymbol },
  setUpdatedOrder,
  noteProps,
  isLoading,
  onSavePress,
}: OrderEditPageProps) => {
  const change = (place: number, getQuantity: (quantity: number) => number) =>
    setUpdatedOrder((order) => ({
      ...order,
      orderRows: order.orderRows.map((row, other) =>
        other === place ? { ...row, quantity: getQuantity(row.quantity) } : row,
      ),
    }))

  return (
    <DisablePressView isPressDisabled={isLoading}>
      <Template padding fullscreen>
        {orderRows.map((row, place) =>
          onlyVisibleProducts(row) && row.quantity > 0 ? (
            <BasketItem
              // biome-ignore lint/suspicious/noArrayIndexKey: rows keep their places, and two can hold the same product
              key={place}
              product={row.product}
              moneyInfo={getPriceInfoFromOrderRow(row, currencySymbol)}
              infoText={`${row.blocked} ks blokováno`}
              increment={() => change(place, (quantity) => quantity + 1)}
              decrement={() => change(place, (quantity) => quantity - 1)}
              remove={() => change(place, () => 0)}
              withBottomMargin
            />
          ) : null,
        )}
        <Typography h3 bold role="heading" marginTop={gap.gap12} marginBottom={gap.gap12}>
          Doplňující informace
        </Typography>
        <TextArea
          label="Poznámka"
          text={note ?? ''}
          onChangeText={noteProps.onChangeText}
          focused={noteProps.isFocused}
          onFocused={noteProps.onFocused}
          onBlur={noteProps.blur}
        />
        <Button variant={getVariant(isLoading, false)} onPress={onSavePress} style={styles.save}>
          Uložit změny
        </Button>
      </Template>
    </DisablePressView>
  )
}

const useNoteProps = (update: OrderEditPageProps['setUpdatedOrder']): OrderEditPageProps['noteProps'] => {
  const [isFocused, setIsFocused] = useState(false)
  return {
    isFocused,
    onFocused: () => setIsFocused(true),
    onChangeText: (note) => update((order) => ({ ...order, note })),
    blur: () => setIsFocused(false),
  }
}

export const OrderEditPageContainer = ({ route }: ScreenProps<'OrderEdit'>) => {
  const [updatedOrder, setUpdatedOrder] = useState(() => withOwnCounts(route.params.order))
  return (
    <OrderEditPage
      updatedOrder={updatedOrder}
      setUpdatedOrder={setUpdatedOrder}
      noteProps={useNoteProps(setUpdatedOrder)}
      {...useEditOrderAction(updatedOrder)}
    />
  )
}

const styles = StyleSheet.create({ save: { marginTop: 'auto' } })
