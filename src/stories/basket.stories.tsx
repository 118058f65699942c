import { View } from 'react-native'
import type { CartAssembly } from '@/api/records/cart'
import { Button } from '@/components/buttons/Button'
import { useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { CartBonusAssemblyService } from '@/screens/basket/cart/CartBonusAssemblyService'
import { Countdown } from '@/screens/basket/cart/Countdown'
import { ProductSale } from '@/screens/basket/cart/ProductSale'
import { ProductSaleForm } from '@/screens/basket/cart/ProductSaleForm'
import { PurchaseWithPointsBasketProducts } from '@/screens/basket/cart/PurchaseWithPointsBasketProducts'
import { PointsLeft } from '@/screens/basket/cart/points'
import { BasketItem, type BasketItemProps } from '@/shop/cart/item/BasketItem'
import { getPriceAdvanced } from '@/shop/product/price'
import { createSampleShop } from '../../fixtures/createSampleShop'
import type { Stories } from './registry'

const NOW = Date.now()
const product = createSampleShop({ now: NOW, pictureHost: '' }).products.find(
  ({ item }) => item.priceInfo.priceWithPoints?.priceInPoints && item.name.length > 50,
)?.item
if (!product) {
  throw new Error('The sample shop has no product with a price in points')
}
const { priceInfo } = product

const LINE: BasketItemProps = {
  product,
  moneyInfo: { quantity: 12, fullPrice: getPriceAdvanced({ price: 12 * product.normalPrice }) },
  infoText: product.availability,
  remove: noop,
  increment: noop,
  decrement: noop,
  handlePurchaseWithPoints: noop,
  showPurchaseWithPoints: true,
  withBottomMargin: true,
}

const createAssembly = (name: string, priceVat: number, selected: boolean, pricePoints?: number): CartAssembly => ({
  id: name,
  name,
  example: '',
  description: '',
  price: priceVat,
  priceVat,
  pricePoints,
  selected,
  priceInfo,
})

const VoucherDialog = () => {
  const dialog = useModal()
  return (
    <>
      <Button onPress={dialog.open}>Zadat kód</Button>
      <ProductSaleForm {...dialog} onSubmit={({ VoucherCode }) => Popup.show(VoucherCode)} />
    </>
  )
}

export const stories: Stories = {
  'lines of the basket': () => (
    <View>
      <BasketItem {...LINE} />
      <BasketItem {...LINE} isPointsChecked />
      <BasketItem {...LINE} isTimedOut />
      <BasketItem {...LINE} isSaleableWithinMobileApp={false} />
      <BasketItem {...LINE} timeLimitedOfferInvalid replace={noop} />
    </View>
  ),
  reservation: () => (
    <View>
      <Countdown initialTime={NOW + TimeUtils.hour} isTimedOut={false} isRefreshing={false} refreshCart={noop} />
      <Countdown initialTime={NOW} isTimedOut isRefreshing={false} refreshCart={noop} />
    </View>
  ),
  assembly: () => (
    <CartBonusAssemblyService
      vanillaAssemblyCount={2}
      count={2}
      assemblies={[createAssembly('PC', 1490, true, 120), createAssembly('NAS', 0, false)]}
    />
  ),
  vouchers: () => (
    <View>
      <ProductSale
        data={[
          { id: '1', count: 1, title: 'Poděkování za dlouholetou věrnost našemu obchodu', moneySaved: 12_000 },
          { id: '2', count: 1, title: 'Dárek', moneySaved: 0 },
        ]}
        openProductSaleForm={noop}
        removeDiscountVoucher={noop}
      />
      <VoucherDialog />
    </View>
  ),
  points: () => (
    <View>
      <PointsLeft pointsUsed={3} pointsLeft={-12} />
      <PurchaseWithPointsBasketProducts
        productData={product}
        normalPrice={product.normalPrice}
        onPress={noop}
        bonusProduct="Čisticí sada na displeje a objektivy"
        bonusProductCount={2}
        bonusProductPrice={199}
        bonusProductTotalPrice={0}
      />
    </View>
  ),
}
