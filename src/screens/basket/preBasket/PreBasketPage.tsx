import { useNavigation } from '@react-navigation/native'
import { Template } from '@/components/page/Template'
import type { ScreenProps } from '@/navigation/routes'
import { useCartIncrementProductPlusIds } from '@/shop/cart/useCartChanges'
import { useRelatedProductsDataInfinite } from '@/shop/product/productData'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { getCarousels } from './getCarousels'
import { MemoPreBasket } from './MemoPreBasket'

export const PreBasketPage = ({ route }: ScreenProps<'PreBasketPage'>) => (
  <Template fullscreen scrollable={false}>
    <MemoPreBasketContainer {...route.params} />
  </Template>
)

export const MemoPreBasketContainer = ({ id, groups, ...added }: ScreenProps<'PreBasketPage'>['route']['params']) => {
  const navigation = useNavigation<ScreenProps<'PreBasketPage'>['navigation']>()
  const { data: answers } = useRelatedProductsDataInfinite(id, groups)
  const { increment, ids } = useCartIncrementProductPlusIds()

  return (
    <MemoPreBasket
      {...added}
      recommendedGroupsData={getCarousels(groups, answers)}
      addedProductsIds={ids}
      onAddProduct={(productId) => increment(productId)}
      onProductPress={useOpenProduct()}
      onGoToBasketPress={() => navigation.replace('RootBasket')}
    />
  )
}
