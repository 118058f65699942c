import { View } from 'react-native'
import { BlueBox } from '@/components/notices/boxes'
import { Typography } from '@/components/texts/Typography'
import { getDeliverySvgByName } from '@/shop/delivery/icons'
import { IconLine } from '@/shop/order/IconLine'
import { isPaidByCard, OrderPayCardState, useOrderDetailData, useOrderPayCardState } from '@/shop/order/orderData'
import { PickupPlace } from '@/shop/order/PickupPlace'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { sectionStyles } from './sectionStyles'

type OrderPlaceSectionProps = Pick<ThankYouParams, 'order' | 'payment' | 'isPaid' | 'address' | 'shipping' | 'shopDto'>

export const OrderPlaceSection = ({ order, payment, isPaid, address, shipping, shopDto }: OrderPlaceSectionProps) => (
  <>
    {shipping?.name ? (
      <>
        <Typography h3 bold role="heading" style={sectionStyles.title}>
          Způsob dodání
        </Typography>
        <IconLine Icon={getDeliverySvgByName(shipping.name)} size={25}>
          <Typography caption>{shipping.name}</Typography>
        </IconLine>
      </>
    ) : null}
    {shopDto && <PickupPlace shop={shopDto} />}
    <View style={sectionStyles.section}>
      <Typography h3 bold role="heading" style={sectionStyles.title}>
        Typ platby
      </Typography>
      <Typography caption>
        {payment?.name}
        <CardPaymentState order={order} payment={payment} isPaid={isPaid} />
      </Typography>
    </View>
    {shipping?.variant === 'PERSONAL' && shipping.name ? (
      <PersonalPickup shipping={shipping} />
    ) : (
      <DeliveryAddress address={address} />
    )}
  </>
)

/**
 * That the payment page has ended says nothing: it can be closed without paying, and Android reports its end as soon as
 * it opens. Only the order itself knows whether it is paid, and is read again when the customer returns. A guest cannot
 * read his order.
 */
const CardPaymentState = ({ order, payment, isPaid }: Pick<ThankYouParams, 'order' | 'payment' | 'isPaid'>) => {
  if (useIsLoggedIn() && order?.id) {
    return <ReadPaymentState orderId={order.id} />
  }
  return payment?.isByCard ? (
    <PaymentState state={isPaid ? OrderPayCardState.PAID : OrderPayCardState.VERIFYING} />
  ) : null
}

const ReadPaymentState = ({ orderId }: { orderId: string }) => {
  const { data: order } = useOrderDetailData(orderId)
  return order && isPaidByCard(order) ? <PaymentStateOfOrder order={order} /> : null
}

const PaymentStateOfOrder = ({ order }: { order: Parameters<typeof useOrderPayCardState>[0] }) => (
  <PaymentState state={useOrderPayCardState(order)} />
)

const PaymentState = ({ state }: { state: string }) => (
  <Typography caption error={state === OrderPayCardState.NOT_PAID}>
    {` - ${state}`}
  </Typography>
)

const PersonalPickup = ({ shipping }: Required<Pick<ThankYouParams, 'shipping'>>) => (
  <>
    <Typography h3 bold role="heading" style={sectionStyles.title}>
      Kde bude zboží připraveno k vyzvednutí?
    </Typography>
    <Typography caption>{shipping.name}</Typography>
    {shipping.street ? <Typography caption>{shipping.street}</Typography> : null}
    <BlueBox text="Vyčkejte na SMS s potvrzením, že je zboží připraveno k vyzvednutí." />
  </>
)

const DeliveryAddress = ({ address = {} }: Pick<ThankYouParams, 'address'>) => {
  const { name, street, telephone, zipCode, city } = address
  return (
    <View style={sectionStyles.section}>
      <Typography h3 bold role="heading" style={sectionStyles.title}>
        Doručovací adresa
      </Typography>
      <Typography caption>{name}</Typography>
      {street ? <Typography caption>{street}</Typography> : null}
      {telephone ? <Typography caption>{telephone}</Typography> : null}
      <Typography caption>{[zipCode, city].filter(Boolean).join(' ')}</Typography>
    </View>
  )
}
