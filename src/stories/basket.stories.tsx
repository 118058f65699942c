import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { noop, sleep } from '@/core/presence'
import { SuccessEmptyResult } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { useFrame } from '@/platform/frame/frame'
import { CartBonusAssemblyService } from '@/screens/basket/cart/CartBonusAssemblyService'
import { Countdown } from '@/screens/basket/cart/Countdown'
import { ProductSale } from '@/screens/basket/cart/ProductSale'
import { PointsLeft } from '@/screens/basket/cart/points'
import { DeliveryItemTitle } from '@/screens/basket/delivery/DeliveryItemTitle'
import { MemoPreBasket } from '@/screens/basket/preBasket/MemoPreBasket'
import { MemoPreBasketContainer } from '@/screens/basket/preBasket/PreBasketPage'
import { BasketItem, type BasketItemProps } from '@/shop/cart/item/BasketItem'
import { YellowBoxHooks } from '@/shop/cart/item/BasketItemHooks'
import { PurchaseWithPointsBasket } from '@/shop/cart/item/PurchaseWithPointsBasket'
import { SellingOptionGroupModal } from '@/shop/cart/item/SellingOptionGroupModal'
import { gap } from '@/theme/tokens'
import { ProductSaleForm } from './basket/ProductSaleForm'
import { PurchaseWithPointsBasketProducts } from './basket/PurchaseWithPointsBasketProducts'
import { CatalogueCenterView, CatalogueView, stretched, Wide } from './frames'
import { FakeProduct, fakeCartAssembly, fakeHooks, fakeRecommendedProducts, fakeSellingOptionGroups } from './records'
import type { StoryGroup } from './registry'

const CountedItem = () => {
  const [quantity, setQuantity] = useState(2)
  return (
    quantity > 0 && (
      <BasketItem
        product={FakeProduct}
        moneyInfo={{ fullPrice: '200', quantity }}
        remove={() => setQuantity(0)}
        increment={() => setQuantity(quantity + 1)}
        decrement={() => setQuantity(quantity - 1)}
      />
    )
  )
}

const ItemWithHooks = (props: Partial<BasketItemProps>) => (
  <BasketItem
    product={FakeProduct}
    moneyInfo={{ fullPrice: '200', quantity: 2 }}
    remove={() => Popup.show('Clicked on product removal')}
    increment={() => Popup.show('Clicked on item increment')}
    decrement={() => Popup.show('Clicked on item decrement')}
    hooks={fakeHooks}
    sellingOptions={{
      data: fakeSellingOptionGroups,
      onConfirm: async (optionId) => {
        Popup.show(`Clicked on selling option ${optionId} confirm button`)
        return SuccessEmptyResult
      },
    }}
    {...props}
  />
)

const Reservation = ({ lasts = 0 }: { lasts?: number }) => {
  const [end] = useState(() => Date.now() + lasts)
  return (
    <View style={{ width: 0.9 * useFrame().width }}>
      <Countdown isTimedOut={lasts === 0} initialTime={end} isRefreshing={false} refreshCart={noop} />
    </View>
  )
}

const DELIVERIES = [
  { title: 'Osobní odběr', price: 0, availability: 'dnes' },
  { title: 'Kurýr', price: 98.9, availability: 'čtvrtek 24. 12.' },
  { title: 'Doručení domů', price: 88.9, availability: 'Dnes' },
]

const { id, name, thumbUrl, normalPrice, actionPrice, priceInfo } = FakeProduct

const PreBasket = ({ groups }: { groups: ComponentProps<typeof MemoPreBasket>['recommendedGroupsData'] }) => (
  <View style={styles.page}>
    <MemoPreBasket
      uri={thumbUrl}
      name={name}
      normalPrice={normalPrice}
      recommendedGroupsData={groups}
      onGoToBasketPress={() => Popup.show('Clicked on go to basket button')}
      onProductPress={(product) => Popup.show(`Clicked on product ${product.id}`)}
      onAddProduct={async (productId) => Popup.show(`Added product with id ${productId}`)}
    />
  </View>
)

const VOUCHERS = [
  { id: '1', count: 1, title: 'Dárkový poukaz k narozeninám', moneySaved: 1000 },
  { id: '2', count: 1, title: 'Jarní sleva', moneySaved: 600 },
]

const VoucherForm = () => {
  const dialog = useModal(true)
  return (
    <ProductSaleForm isVisible={dialog.isVisible} close={dialog.close} onSubmit={() => Popup.show('Button pressed')} />
  )
}

const Points = () => {
  const [isChecked, setIsChecked] = useState(false)
  return (
    <PurchaseWithPointsBasket
      price={1899}
      points={100}
      pointsChecked={isChecked}
      onPress={() => setIsChecked(!isChecked)}
    />
  )
}

const OptionModal = ({ canSpendPoints = false }: { canSpendPoints?: boolean }) => {
  const dialog = useModal(true)
  const [optionGroup] = fakeSellingOptionGroups
  return (
    <View>
      <Button onPress={dialog.open}>Open modal</Button>
      {optionGroup && (
        <SellingOptionGroupModal
          isVisible={dialog.isVisible}
          close={dialog.close}
          optionGroup={optionGroup}
          canSpendPoints={canSpendPoints}
          onConfirm={async () => {
            await sleep(2 * TimeUtils.second)
            return SuccessEmptyResult
          }}
        />
      )}
    </View>
  )
}

export const basketStories: StoryGroup[] = [
  {
    title: 'BasketItem',
    frame: CatalogueCenterView,
    style: stretched,
    stories: {
      default: CountedItem,
      'with hooks': () => <ItemWithHooks />,
      'with replace': () => (
        <ItemWithHooks
          product={{ ...FakeProduct, sellingState: 'SOLD_OUT' }}
          replace={() => Popup.show('Clicked on item replace')}
        />
      ),
    },
  },
  {
    title: 'CartBonusAssemblyService',
    frame: CatalogueView,
    stories: {
      default: () => (
        <CartBonusAssemblyService
          count={1}
          assemblyServiceCount={2}
          assemblies={[
            fakeCartAssembly,
            { ...fakeCartAssembly, name: 'Sestavení serveru', priceVat: 50, pricePoints: undefined, selected: true },
          ]}
        />
      ),
    },
  },
  {
    title: 'CountdownInBasket',
    frame: CatalogueCenterView,
    stories: {
      default: () => <Reservation lasts={2 * TimeUtils.minute} />,
      'countdown finished': () => <Reservation />,
    },
  },
  {
    title: 'Delivery item title',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          {DELIVERIES.map((delivery) => (
            <DeliveryItemTitle key={delivery.title} {...delivery} style={{ margin: gap.gap16 }} />
          ))}
        </Wide>
      ),
    },
  },
  {
    title: 'PointsLeft',
    frame: CatalogueView,
    isUnnamed: true,
    stories: { default: () => <PointsLeft pointsUsed={100} pointsLeft={300} /> },
  },
  {
    title: 'PreBasket',
    frame: CatalogueCenterView,
    stories: {
      empty: () => <PreBasket groups={[]} />,
      'with recommendations': () => <PreBasket groups={fakeRecommendedProducts} />,
    },
  },
  {
    title: 'PreBasketContainer',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <MemoPreBasketContainer
          id={id}
          uri={thumbUrl}
          name={name}
          normalPrice={normalPrice}
          actionPrice={actionPrice}
          priceWithPoints={priceInfo.priceWithPoints}
        />
      ),
    },
  },
  {
    title: 'ProductSale',
    frame: CatalogueView,
    stories: {
      default: () => (
        <ProductSale
          data={VOUCHERS}
          openProductSaleForm={() => Popup.show('Button pressed')}
          removeDiscountVoucher={(voucherId) => Popup.show(`Comment with id ${voucherId} removed`)}
        />
      ),
    },
  },
  { title: 'ProductSaleForm', frame: CatalogueView, stories: { default: VoucherForm } },
  { title: 'PurchaseWithPointsBasket', frame: CatalogueView, isUnnamed: true, stories: { default: Points } },
  {
    title: 'PurchaseWithPointsBasketProducts',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <PurchaseWithPointsBasketProducts
            productData={FakeProduct}
            normalPrice={1899}
            onPress={noop}
            bonusProduct="Pouzdro na cesty"
            bonusProductCount={1}
            bonusProductPrice={199}
            bonusProductTotalPrice={0}
          />
        </Wide>
      ),
    },
  },
  {
    title: 'Selling option group modal',
    frame: CatalogueCenterView,
    isUnnamed: true,
    stories: { default: () => <OptionModal />, 'With points': () => <OptionModal canSpendPoints /> },
  },
  {
    title: 'YellowBoxHooks',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <YellowBoxHooks hooks={fakeHooks} />
        </Wide>
      ),
    },
  },
]

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } })
