import type { OrderRecord } from '@/api/records/order'
import { Pressable } from '@/components/buttons/Pressable'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { getDeliverySvgByName } from '@/shop/delivery/icons'
import { IconLine } from '@/shop/order/IconLine'
import { PickupPlace } from '@/shop/order/PickupPlace'
import { gap } from '@/theme/tokens'

export const OrderPickUpInfo = ({ order }: { order: OrderRecord }) => {
  const openAbove = useOpenAbove()
  const { shopDto, transportName } = order
  const place = (
    <IconLine Icon={getDeliverySvgByName(transportName)}>
      <Typography link={!!shopDto}>{transportName}</Typography>
    </IconLine>
  )

  return (
    <>
      <Typography header bold role="heading" marginBottom={gap.gap8}>
        Doručení
      </Typography>
      {shopDto ? (
        <>
          <Pressable role="link" onPress={() => openAbove('RootOfficeDetail', { id: shopDto.id })}>
            {place}
          </Pressable>
          <PickupPlace shop={shopDto} />
        </>
      ) : (
        place
      )}
    </>
  )
}
