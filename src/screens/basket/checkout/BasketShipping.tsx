import { IconTruck } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { isDefined } from '@/core/presence'
import { getDeliveryIcon } from '@/shop/delivery/icons'
import type { SelectedDelivery } from '@/state/delivery/createDeliveriesSlice'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getDeliveryPrice, getDeliveryTime, getDeliveryTitles } from '../delivery/delivery'
import { PriceTypography } from '../delivery/PriceTypography'
import { ChoiceRow, Section } from './Section'

const DeliveryTitle = ({ delivery }: { delivery: SelectedDelivery }) => {
  const gray = useColors()['text-quinary']
  const { title, subTitle } = getDeliveryTitles(delivery) ?? {}
  return subTitle ? (
    <>
      <Typography caption color={gray}>
        {title}
      </Typography>
      <Typography header bold>
        {subTitle}
      </Typography>
    </>
  ) : (
    <Typography>{title}</Typography>
  )
}

export const BasketShipping = ({ activateShippingModal }: { activateShippingModal: () => void }) => {
  const delivery = useSelectedDelivery()
  const price = getDeliveryPrice(delivery)
  const time = getDeliveryTime(delivery)

  return (
    <Section title="Způsob dodání">
      <ChoiceRow Icon={delivery ? getDeliveryIcon(delivery) : IconTruck} onPress={activateShippingModal}>
        {delivery ? <DeliveryTitle delivery={delivery} /> : <Typography>Vyberte typ dopravy</Typography>}
      </ChoiceRow>
      {delivery && (
        <Typography caption marginTop={gap.gap8}>
          {isDefined(price) && <PriceTypography caption price={price} shouldAddComma={!!time} />}
          {time}
        </Typography>
      )}
    </Section>
  )
}
