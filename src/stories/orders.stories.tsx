import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderEditParams } from '@/api/records/order'
import { Button } from '@/components/buttons/Button'
import { HeaderFilter } from '@/components/lists/HeaderFilter'
import { useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { noop, sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { ContactlessPickupCard } from '@/screens/home/ContactlessPickupCard'
import { DefaultOrderBasics } from '@/screens/orders/card/DefaultOrderBasics'
import { OrderContactlessInfo } from '@/screens/orders/contactless/OrderContactlessInfo'
import { OrderEditForm } from '@/screens/orders/edit/OrderEditPage'
import { ORDERS_FILTERS } from '@/screens/orders/list/ordersList'
import { ContactlessPickupModal } from '@/shop/order/contactless/ContactlessPickupModal'
import { ProductInfo } from '@/shop/order/ProductInfo'
import { CatalogueCenterView, CatalogueView, stretched, Wide } from './frames'
import { FakeOrderNew, FakeOrderRow, fakeFullProduct } from './records'
import type { StoryGroup } from './registry'

const PIN = '4711'

const PickupDialog = (props: Pick<ComponentProps<typeof ContactlessPickupModal>, 'state' | 'pin'>) => {
  const dialog = useModal(true)
  return (
    <View>
      <ContactlessPickupModal
        {...props}
        isVisible={dialog.isVisible}
        close={dialog.close}
        onPress={() => Popup.show("Pressed on 'Vyzvednout objednávku'")}
        contactlessButtonVariant="NORMAL"
      />
      <Button onPress={dialog.open}>Open popup</Button>
    </View>
  )
}

const OrderedProduct = (props: Partial<ComponentProps<typeof ProductInfo>>) => (
  <View style={styles.product}>
    <ProductInfo
      item={{ product: fakeFullProduct, count: 1 }}
      moneyInfo={{ quantity: 100, unitPrice: '1000', fullPrice: '2000', fullPriceForFreePossible: '2000' }}
      {...props}
    />
  </View>
)

const EditedOrder = () => {
  const [updatedOrder, setUpdatedOrder] = useState<OrderEditParams>({
    id: '',
    currencySymbol: '',
    orderRows: [{ ...FakeOrderRow, quantity: 1 }],
  })
  const [isFocused, setIsFocused] = useState(false)
  const [isLoading, setIsLoading] = useState(false)

  const save = async () => {
    setIsLoading(true)
    await sleep(TimeUtils.second)
    setIsLoading(false)
  }

  return (
    <OrderEditForm
      updatedOrder={updatedOrder}
      setUpdatedOrder={setUpdatedOrder}
      isLoading={isLoading}
      onSavePress={save}
      noteProps={{
        isFocused,
        onFocused: () => setIsFocused(true),
        onChangeText: noop,
        blur: () => setIsFocused(false),
      }}
    />
  )
}

export const orderStories: StoryGroup[] = [
  {
    title: 'Contactless pickup',
    frame: CatalogueView,
    stories: {
      'homepage card': () => (
        <View style={styles.cards}>
          <ContactlessPickupCard
            state="FOR_PICKUP"
            pickupPlace="Kladno"
            onPickupPress={() => Popup.show('On pickup press')}
          />
          <ContactlessPickupCard state="PREPARING" onDetailPress={() => Popup.show('On detail press')} />
          <ContactlessPickupCard state="READY" pin={PIN} />
        </View>
      ),
      'confirmation dialog': () => <PickupDialog state="FOR_PICKUP" />,
      'preparing dialog': () => <PickupDialog state="PREPARING" pin={PIN} />,
      'ready dialog': () => <PickupDialog state="READY" pin={PIN} />,
    },
  },
  {
    title: 'HeaderFilter',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <HeaderFilter
            countText="Žádné objednávky"
            filters={ORDERS_FILTERS}
            selectedFilter="ALL"
            setSelectedFilter={() => Popup.show('You clicked.')}
          />
        </Wide>
      ),
    },
  },
  {
    title: 'OrderContactlessInfo',
    frame: CatalogueView,
    stories: { default: () => <OrderContactlessInfo order={FakeOrderNew} /> },
  },
  {
    title: 'DefaultOrderBasics',
    frame: CatalogueCenterView,
    style: stretched,
    stories: { default: () => <DefaultOrderBasics order={FakeOrderNew} /> },
  },
  {
    title: 'ProductInfo',
    frame: CatalogueCenterView,
    stories: {
      default: () => <OrderedProduct />,
      'is not last piece of single product': () => <OrderedProduct isLastPieceOfSingleProduct={false} />,
      canceled: () => <OrderedProduct canceled />,
    },
  },
  { title: 'OrderEdit', frame: CatalogueView, style: stretched, stories: { page: EditedOrder } },
]

const styles = StyleSheet.create({
  cards: { flex: 1, justifyContent: 'space-evenly' },
  product: { width: '90%' },
})
