import { IconBasket } from '@/components/icons/icons'
import { useCartCount } from '@/shop/cart/useCart'
import { HeaderIcon } from './HeaderIcon'

type BasketButtonProps = { onPress?: () => void; color?: string; isInPlimMag?: boolean }

export const BasketButton = ({ onPress, color, isInPlimMag }: BasketButtonProps) => {
  const { cartItemsCount, isInvalidItemIncluded } = useCartCount()

  return (
    <HeaderIcon
      icon={IconBasket}
      onPress={onPress}
      value={isInvalidItemIncluded ? '!' : cartItemsCount}
      iconColor={color}
      isInPlimMag={isInPlimMag}
      label="Košík"
      testID="testIDBasketIcon"
    />
  )
}
