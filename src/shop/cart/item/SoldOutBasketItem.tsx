import { StyleSheet } from 'react-native'
import { Button, getVariant } from '@/components/buttons/Button'
import { BlueBox } from '@/components/notices/boxes'
import { gap } from '@/theme/tokens'
import { BasketItemCard, BasketItemHeader } from './BasketItemCard'

export const OFFER_GONE =
  'Tento produkt za zvýhodněnou cenu již vyprodaný. Stále ho však můžete koupit za standardní cenu.'

type SoldOutBasketItemProps = {
  replace: () => void
  remove: () => void
  uri?: string
  name: string
  isRefreshing: boolean
  withBottomMargin?: boolean
}

/** An offer that is gone, with the way to buy the same goods at the standard price. */
export const SoldOutBasketItem = ({
  replace,
  remove,
  uri,
  name,
  isRefreshing,
  withBottomMargin,
}: SoldOutBasketItemProps) => (
  <BasketItemCard withBottomMargin={withBottomMargin}>
    <BasketItemHeader uri={uri} name={name} remove={remove} crossSize={16} isFaded />
    <BlueBox text={OFFER_GONE} style={styles.box} />
    <Button status="OUTLINED" variant={getVariant(isRefreshing, false)} onPress={replace}>
      Vyměnit produkt
    </Button>
  </BasketItemCard>
)

const styles = StyleSheet.create({ box: { marginVertical: gap.gap12 } })
