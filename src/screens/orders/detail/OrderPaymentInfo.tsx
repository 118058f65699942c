import type { OrderRecord } from '@/api/records/order'
import { Typography } from '@/components/texts/Typography'
import { getPaymentSvgByName } from '@/shop/delivery/icons'
import { IconLine } from '@/shop/order/IconLine'
import { useOrderPayCardState } from '@/shop/order/orderData'
import { gap } from '@/theme/tokens'

export const OrderPaymentInfo = ({ order }: { order: OrderRecord }) => {
  const state = useOrderPayCardState(order)
  const { payName, canceled } = order

  return (
    <>
      <Typography header bold role="heading" marginBottom={gap.gap8}>
        Platba
      </Typography>
      <IconLine Icon={getPaymentSvgByName(payName)}>
        <Typography>{[payName, !canceled && state].filter(Boolean).join(' - ')}</Typography>
      </IconLine>
    </>
  )
}
