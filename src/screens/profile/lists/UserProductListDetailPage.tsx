import { getRecords } from '@/api/getRecords'
import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { getProducts } from '@/shop/product/getProducts'
import { ProductGrid } from '../ProductGrid'
import { useUserProductListData } from './productLists'

export const UserProductListDetailPage = ({ route }: ScreenProps<'UserProductListDetail'>) => {
  const list = useUserProductListData(route.params.listId)
  const products = getProducts(getRecords(list.data?.items).map(({ product }) => product))

  return (
    <PageContainer swr={list} isForCustomers fullscreen scrollable={false}>
      {products.length > 0 ? (
        <ProductGrid products={products} />
      ) : (
        <Empty title="V seznamu nejsou žádné produkty" action="back" />
      )}
    </PageContainer>
  )
}
