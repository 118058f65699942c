import { StyleSheet, View } from 'react-native'
import type { OrderRecord, OrderRowRecord, ParcelTrackingStep } from '@/api/records/order'
import { noop } from '@/core/presence'
import { DefaultOrderBasics } from '@/screens/orders/card/DefaultOrderBasics'
import {
  ForPickupOrderBasics,
  PreparingOrderBasics,
  ReadyOrderBasics,
} from '@/screens/orders/contactless/contactlessCards'
import { OrderContactlessInfo } from '@/screens/orders/contactless/OrderContactlessInfo'
import { AddressModal } from '@/shop/address/AddressModal'
import { OrderDetailNote } from '@/shop/order/detail/OrderDetailNote'
import { OrderPaymentInfo } from '@/shop/order/detail/OrderPaymentInfo'
import { OrderPickUpInfo } from '@/shop/order/detail/OrderPickUpInfo'
import { OrderProducts } from '@/shop/order/detail/OrderProducts'
import { OrderTableDetail } from '@/shop/order/detail/OrderTableDetail'
import { OrderUserInfo } from '@/shop/order/detail/OrderUserInfo'
import { OrderDeliveryHistory } from '@/shop/order/timeline/OrderDeliveryHistory'
import { OrderDeliveryTimeInfo } from '@/shop/order/timeline/OrderDeliveryTimeInfo'
import { TimelineSection } from '@/shop/order/timeline/TimelineSection'
import { gap } from '@/theme/tokens'
import { createSampleShop } from '../../fixtures/createSampleShop'
import type { Stories } from './registry'

const NOW = Date.now()
const shop = createSampleShop({ now: NOW, pictureHost: '' })
const [notebook, service, cable] = shop.products.map(({ item }) => item)
if (!notebook || !service || !cable) {
  throw new Error('The sample shop has no products')
}

const createRow = (
  product: OrderRowRecord['product'],
  quantity: number,
  total: number,
  stockItemAssemblyId = product.id,
): OrderRowRecord => ({
  product,
  quantity,
  blocked: quantity,
  stockItemAssemblyId,
  unitPriceWithVat: quantity && total / quantity,
  totalPriceWithVat: total,
  unitPriceInPoints: 0,
  totalPriceInPoints: 0,
  transport: false,
})

const createStep = (title: string, icon: ParcelTrackingStep['icon'], state: object = {}): ParcelTrackingStep => ({
  title,
  icon,
  current: false,
  highlight: false,
  originatesInAxis: true,
  ...state,
})

const ORDER: OrderRecord = {
  orderId: 'ORD.1',
  orderNumber: '3012345678',
  orderDate: NOW,
  orderType: 0,
  canceled: false,
  cancellable: 'YES',
  editable: true,
  price: 25_980.5,
  currencySymbol: 'Kč',
  paid: false,
  paymentTypeCode: '18',
  payName: 'Platební kartou',
  transportName: 'Praha - Letňany',
  shopId: shop.shops[0]?.id,
  shopDto: shop.shops[0],
  firstName: 'Jana',
  lastName: 'Veselá',
  street: 'Husova 11',
  city: 'Praha',
  zipCode: '17000',
  telephone: '+420601000000',
  email: 'jana@example.com',
  note: 'Prosím o doručení po šestnácté hodině, zvonek nefunguje.',
  customerCode: 'Kancelář 2026/7',
  parcelTracking: {
    color: 'BLUE',
    icon: 'PREPARATION',
    title: 'Připravujeme',
    parcelTrackingLines: [
      {
        title: 'Zásilka',
        itemList: [
          createStep('Přijata', 'NEW', { highlight: true }),
          createStep('Připravujeme na pobočce', 'PREPARATION', { highlight: true, current: true }),
          createStep('K vyzvednutí', 'FOR_PICKUP'),
          createStep('Vyzvednuta', 'FINISHED'),
        ],
        trackingHistory: [
          { statusChanged: NOW, title: 'Zboží <b>chystáme</b> na pobočce.' },
          { statusChanged: NOW - 60_000, title: 'Objednávku jsme <b>přijali</b>.' },
        ],
      },
    ],
  },
  orderRows: [
    createRow(notebook, 1, 24_990),
    createRow(service, 2, 990.5, notebook.id),
    createRow(service, 1, 0, notebook.id),
    createRow(cable, 0, 0),
  ],
}

const FOR_PICKUP: OrderRecord = { ...ORDER, contactlessPickup: 'FOR_PICKUP', pin: '4711', pickupHash: 'story' }

export const stories: Stories = {
  'an order for pickup': () => (
    <View style={styles.blocks}>
      <OrderTableDetail order={ORDER} />
      <OrderDetailNote {...ORDER} />
      <View>
        <OrderDeliveryTimeInfo order={ORDER} />
        <OrderDeliveryHistory order={ORDER} />
      </View>
      <View>
        <OrderProducts order={ORDER} />
      </View>
      <View>
        <OrderPickUpInfo order={ORDER} />
      </View>
      <View>
        <OrderPaymentInfo order={ORDER} />
      </View>
      <View>
        <OrderUserInfo order={ORDER} />
      </View>
    </View>
  ),
  'cards of the order list': () => (
    <View style={styles.blocks}>
      <DefaultOrderBasics order={ORDER} />
      <DefaultOrderBasics order={{ ...ORDER, canceled: true, orderType: 2 }} />
      <ForPickupOrderBasics order={FOR_PICKUP} />
      <PreparingOrderBasics order={{ ...FOR_PICKUP, contactlessPickup: 'PREPARING' }} />
      <ReadyOrderBasics order={{ ...FOR_PICKUP, contactlessPickup: 'READY' }} />
      <OrderContactlessInfo order={{ ...FOR_PICKUP, contactlessPickup: 'PREPARING' }} />
      <OrderContactlessInfo order={{ ...FOR_PICKUP, contactlessPickup: 'READY' }} />
    </View>
  ),
  'an order that waits for its payment': () => <TimelineSection shippingVariant="NOT_PERSONAL" isPaid={false} />,
  'the choice of an address': () => <AddressModal deactivate={noop} />,
}

const styles = StyleSheet.create({ blocks: { gap: gap.gap24 } })
