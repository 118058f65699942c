import { FlatList, StyleSheet } from 'react-native'
import type { RecommendedGroup } from '@/api/records/productDetail'
import { Spacer } from '@/components/layout/Spacer'
import { PageContainer } from '@/components/page/PageContainer'
import { gap, sizes } from '@/theme/tokens'
import { useContentWidth } from '@/theme/useContentWidth'
import { RecommendedProductTile } from './parts/RecommendedProductTile'
import { useRecommendedProducts } from './parts/recommendedProducts'

/** Each tile keeps this distance to its right. */
const TILE_DISTANCE = gap.gap8
const TILE_WIDTH = 170

type BaseRecommendedPageProps = { type: RecommendedGroup['type']; id?: string | null }

const BaseRecommendedPage = ({ type, id }: BaseRecommendedPageProps) => {
  const room = useContentWidth() + TILE_DISTANCE
  const columns = Math.max(2, Math.floor(room / (TILE_WIDTH + TILE_DISTANCE)))
  // On a narrow phone, two tiles share the width.
  const width = Math.min(TILE_WIDTH, room / 2 - TILE_DISTANCE)
  const columnGap = (room - columns * (width + TILE_DISTANCE)) / (columns - 1)
  const { read, products } = useRecommendedProducts(type, id)

  return (
    <PageContainer swr={read} scrollable={false} fullscreen>
      <FlatList
        key={columns}
        numColumns={columns}
        data={products}
        keyExtractor={(product) => product.id}
        columnWrapperStyle={{ columnGap }}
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
})
