import { FlatList, StyleSheet } from 'react-native'
import type { RecommendedGroup } from '@/api/records/productDetail'
import { Spacer } from '@/components/layout/Spacer'
import { PageContainer } from '@/components/page/PageContainer'
import { RecommendedProductTile } from '@/shop/product/RecommendedProductTile'
import { gap, sizes } from '@/theme/tokens'
import { useContentWidth } from '@/theme/useContentWidth'
import { useRecommendedProducts } from './parts/recommendedProducts'

/** Each tile keeps this distance to its right. */
const TILE_DISTANCE = gap.gap8

type BaseRecommendedPageProps = { type: RecommendedGroup['type']; id?: string | null }

const BaseRecommendedPage = ({ type, id }: BaseRecommendedPageProps) => {
  // The usual width, or what two have on a narrow phone.
  const width = Math.min(170, (useContentWidth() - TILE_DISTANCE) / 2)
  const { read, products } = useRecommendedProducts(type, id)

  return (
    <PageContainer swr={read} scrollable={false} fullscreen>
      <FlatList
        numColumns={2}
        data={products}
        keyExtractor={(product) => product.id}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.grid}
        renderItem={({ item }) => <RecommendedProductTile product={item} width={width} />}
        ListFooterComponent={Spacer}
      />
    </PageContainer>
  )
}

/** All products of one recommended group, as a page. */
export const DocumentGroupOnly = ({ groupId }: { groupId: string | null }) => (
  <BaseRecommendedPage type="DOCUMENT_GROUP" id={groupId} />
)
export const RelatedOnly = ({ productId }: { productId: string }) => (
  <BaseRecommendedPage type="RELATED" id={productId} />
)
export const AutoImportedOnly = ({ productId }: { productId: string }) => (
  <BaseRecommendedPage type="RELATED_AUTOMATIC_IMPORTED" id={productId} />
)

const styles = StyleSheet.create({
  grid: {
    paddingTop: gap.gap12,
    paddingLeft: sizes.screenHorizontalPadding,
    paddingRight: sizes.screenHorizontalPadding - TILE_DISTANCE,
  },
  row: { justifyContent: 'space-between' },
})
