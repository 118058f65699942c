import { type Dispatch, type SetStateAction, useState } from 'react'
import { useController } from 'react-hook-form'
import { StyleSheet } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import type { OrderEditParams } from '@/api/records/order'
import { Button, getVariant } from '@/components/buttons/Button'
import { useKeptForm } from '@/components/forms/drafts'
import { TextArea } from '@/components/inputs/TextInput'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { isDefined } from '@/core/presence'
import { useSharedData } from '@/data/reading/useApi'
import type { ScreenProps } from '@/navigation/routes'
import { DisablePressView } from '@/platform/views/DisablePressView'
import { BasketItem } from '@/shop/cart/item/BasketItem'
import { getPriceInfoFromOrderRow } from '@/shop/order/moneyInfo'
import { gap } from '@/theme/tokens'
import { onlyVisibleProducts } from '../onlyVisibleProducts'
import { type EditedOrder, withOwnCounts } from './orderEditing'
import { getEditingSubject, useOrderSaving } from './useOrderSaving'

type OrderEditFormProps = {
  /** The order with the counts and the note as they are to be. */
  updatedOrder: OrderEditParams
  setUpdatedOrder: Dispatch<SetStateAction<OrderEditParams>>
  noteProps: { isFocused: boolean; onFocused: () => void; onChangeText: (note: string) => void; blur: () => void }
  isLoading: boolean
  onSavePress: () => void
}

export const OrderEditForm = ({
  updatedOrder: { orderRows, note, currencySymbol },
  setUpdatedOrder,
  noteProps,
  isLoading,
  onSavePress,
}: OrderEditFormProps) => {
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
              infoText={isDefined(row.blocked) ? `${row.blocked} ks blokováno` : undefined}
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

const useNoteProps = (update: OrderEditFormProps['setUpdatedOrder']): OrderEditFormProps['noteProps'] => {
  const [isFocused, setIsFocused] = useState(false)
  return {
    isFocused,
    onFocused: () => setIsFocused(true),
    onChangeText: (note) => update((order) => ({ ...order, note })),
    blur: () => setIsFocused(false),
  }
}

export const OrderEditPage = ({ route }: ScreenProps<'OrderEdit'>) => {
  const { id } = route.params.order
  // The order that the page was opened with can be old: an earlier change may have been saved since.
  const known = useSharedData(CACHED_API.ORDER_DETAIL, id)
  const { note, orderRows, currencySymbol } = known?.orderRows ? known : route.params.order
  const opened = withOwnCounts({ id, note, orderRows, currencySymbol })
  const save = useOrderSaving()
  const { form, submit, isRunning } = useKeptForm<{ order: EditedOrder }>(getEditingSubject(id), {
    // One value for both: the changes mean nothing without the order in which they were made.
    start: { saved: { order: { opened, updated: opened } } },
    resolver: undefined,
    onSubmit: ({ order }): Promise<void> => save(order, edit),
  })
  const { value: order, onChange: edit } = useController({ control: form.control, name: 'order' }).field
  const setUpdatedOrder: OrderEditFormProps['setUpdatedOrder'] = (change) => {
    const { updated, ...former } = form.getValues('order')
    edit({ ...former, updated: typeof change === 'function' ? change(updated) : change })
  }

  return (
    <OrderEditForm
      updatedOrder={order.updated}
      setUpdatedOrder={setUpdatedOrder}
      noteProps={useNoteProps(setUpdatedOrder)}
      isLoading={isRunning}
      onSavePress={submit}
    />
  )
}

const styles = StyleSheet.create({ save: { marginTop: 'auto' } })
