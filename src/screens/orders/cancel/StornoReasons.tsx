import { Button, getVariant } from '@/components/buttons/Button'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Typography } from '@/components/texts/Typography'
import { useUserDataInContext } from '@/data/userData'
import { useEnvironmentType } from '@/state/session/environmentHooks'

/** Each `id` is the shop's own code. */
const REASONS = [
  { id: 'ERROR_IN_SELLING_ORDER', title: 'Chyba v objednávce, omylem objednáno' },
  { id: 'LONG_DELIVERY_TIME', title: 'Dlouhá dodací lhůta' },
  { id: 'POSTPONENT_OF_DELIVERY', title: 'Posunutí termínu dodání' },
  { id: 'HIGH_PRICE', title: 'Vysoká cena' },
  { id: 'PRODUCT_NOT_SUITABLE', title: 'Vybrané zboží nevyhovuje' },
  { id: 'NO_REASONS', title: 'Bez udání důvodu' },
]
const TEST = { id: 'TEST_ORDER', title: 'Testovací objednávka' }

type StornoReasonsProps = {
  reason: string
  setReason: (reason: string) => void
  cancelOrder: () => void
  isSending: boolean
}

export const StornoReasons = ({ reason, setReason, cancelOrder, isSending }: StornoReasonsProps) => {
  const isEmployee = useUserDataInContext().data?.isEmployee
  const isTesting = useEnvironmentType() !== 'PRODUCTION' || isEmployee

  return (
    <>
      <Typography>Prosím, dejte nám vědět důvod zrušení objednané položky:</Typography>
      <SelectBoxItem items={isTesting ? [...REASONS, TEST] : REASONS} selectedId={reason} onChange={setReason} />
      <Button variant={getVariant(isSending, false)} onPress={cancelOrder}>
        Zrušit objednávku
      </Button>
    </>
  )
}
