import { IconCard, type IconProps } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { getPaymentSvg } from '@/shop/delivery/icons'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { useSelectedPayType } from '@/state/delivery/payTypeHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { PriceTypography } from '../delivery/PriceTypography'
import { ChoiceRow, Section } from './Section'

const MissingCardIcon = ({ size }: IconProps) => <IconCard size={size} color={useColors()['disabled-card-icon']} />

export const BasketPayMethod = ({ activatePayModal }: { activatePayModal: () => void }) => {
  const payType = useSelectedPayType()
  const hasDelivery = useSelectedDelivery() !== null

  return (
    <Section title="Typ platby">
      {payType ? (
        <>
          <ChoiceRow Icon={getPaymentSvg(payType.id, payType.name)} disabled={!hasDelivery} onPress={activatePayModal}>
            <Typography>{payType.name}</Typography>
          </ChoiceRow>
          <PriceTypography caption price={payType.price ?? 0} marginTop={gap.gap8} />
        </>
      ) : (
        <ChoiceRow Icon={MissingCardIcon} disabled={!hasDelivery} onPress={activatePayModal}>
          <Typography>Vyberte typ platby</Typography>
        </ChoiceRow>
      )}
    </Section>
  )
}
