import type { OrderRecord } from '@/api/records/order'
import { ContactlessPickupModal } from '@/shop/order/contactless/ContactlessPickupModal'
import { getPickupPlace } from '@/shop/order/contactless/getPickupPlace'
import { useContactlessPickup } from '@/shop/order/contactless/useContactlessPickup'
import { OrderBox, OrdersFooter } from '../card/DefaultOrderBasics'
import { OrdersContent } from '../card/OrdersContent'
import { OrdersHeader } from '../card/OrdersHeader'
import { PreparingText, ReadyText } from './OrderContactlessInfo'

type CardProps = { order: OrderRecord }
type ForPickupProps = CardProps & Pick<ReturnType<typeof useContactlessPickup>, 'open' | 'buttonVariant'>

const ForPickupOrderBasics = ({ order, open, buttonVariant }: ForPickupProps) => (
  <OrderBox isContactless>
    <OrdersHeader order={order} titleStatusAlternative="Připraveno k vyzvednutí" pickupPlace={getPickupPlace(order)} />
    <OrdersContent
      order={order}
      actionButton={{ text: 'Vyzvednout objednávku', variant: buttonVariant, onPress: open }}
    />
    <OrdersFooter order={order} />
  </OrderBox>
)

const PreparingOrderBasics = ({ order }: CardProps) => (
  <OrderBox isContactless>
    <OrdersHeader order={order}>
      <PreparingText />
    </OrdersHeader>
    <OrdersContent order={order} withPin={false} />
    <OrdersFooter order={order} />
  </OrderBox>
)

const ReadyOrderBasics = ({ order }: CardProps) => (
  <OrderBox isContactless>
    <OrdersHeader order={order}>
      <ReadyText pinLabel="Váš PIN" pin={order.pin} />
    </OrdersHeader>
    <OrdersContent order={order} withPin={false} />
    <OrdersFooter order={order} />
  </OrderBox>
)

const CARDS = { FOR_PICKUP: ForPickupOrderBasics, PREPARING: PreparingOrderBasics, READY: ReadyOrderBasics }

/**
 * The card of an order that waits in a store. The dialog stands outside the card, so that it stays open when the state
 * changes.
 */
export const ContactlessOrderBasics = ({ order, state }: CardProps & { state: keyof typeof CARDS }) => {
  const { dialog, ...pickup } = useContactlessPickup(order)
  const Card = CARDS[state]
  return (
    <>
      <ContactlessPickupModal {...dialog} state={state} />
      <Card order={order} {...pickup} />
    </>
  )
}

export const isContactless = (state?: string | null): state is keyof typeof CARDS =>
  !!state && Object.hasOwn(CARDS, state)
