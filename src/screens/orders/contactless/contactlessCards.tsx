import type { OrderRecord } from '@/api/records/order'
import { useModal } from '@/components/notices/Modal'
import { ContactlessPickupModal } from '@/shop/order/contactless/ContactlessPickupModal'
import { getPickupPlace } from '@/shop/order/contactless/getPickupPlace'
import { useContactlessHandlePickup } from '@/shop/order/contactless/useContactlessHandlePickup'
import { OrderBox, OrdersFooter } from '../card/DefaultOrderBasics'
import { OrdersContent } from '../card/OrdersContent'
import { OrdersHeader } from '../card/OrdersHeader'
import { PreparingText, ReadyText } from './OrderContactlessInfo'

type CardProps = { order: OrderRecord }

export const ForPickupOrderBasics = ({ order }: CardProps) => {
  const modal = useModal()
  const { handleContactlessPickup, buttonVariant } = useContactlessHandlePickup(order.pickupHash, modal.close)

  return (
    <OrderBox isContactless>
      <ContactlessPickupModal
        isVisible={modal.isVisible}
        close={modal.close}
        onPress={handleContactlessPickup}
        state="FOR_PICKUP"
        pin={order.pin}
        contactlessButtonVariant={buttonVariant}
      />
      <OrdersHeader
        order={order}
        titleStatusAlternative="Připraveno k vyzvednutí"
        pickupPlace={getPickupPlace(order)}
      />
      <OrdersContent
        order={order}
        actionButton={{ text: 'Vyzvednout objednávku', variant: buttonVariant, onPress: modal.open }}
      />
      <OrdersFooter order={order} />
    </OrderBox>
  )
}

export const PreparingOrderBasics = ({ order }: CardProps) => (
  <OrderBox isContactless>
    <OrdersHeader order={order}>
      <PreparingText />
    </OrdersHeader>
    <OrdersContent order={order} withPin={false} />
    <OrdersFooter order={order} />
  </OrderBox>
)

export const ReadyOrderBasics = ({ order }: CardProps) => (
  <OrderBox isContactless>
    <OrdersHeader order={order}>
      <ReadyText pinLabel="Váš PIN" pin={order.pin} />
    </OrdersHeader>
    <OrdersContent order={order} withPin={false} />
    <OrdersFooter order={order} />
  </OrderBox>
)
