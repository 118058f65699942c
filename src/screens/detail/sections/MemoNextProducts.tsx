import { useEffect, useState } from 'react'
import { ActivityIndicator, FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ProductListItem } from '@/api/records/product'
import type { RecommendedGroup } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { IconDownArrow, IconUpArrow } from '@/components/icons/icons'
import { PartFailure } from '@/components/notices/PartFailure'
import { hasFailed, type Read } from '@/components/page/pageErrors'
import { Typography } from '@/components/texts/Typography'
import { log } from '@/core/log'
import { useFrame } from '@/platform/frame/frame'
import { animateNextLayout } from '@/platform/motion/layoutAnimation'
import { calculateItemWidth } from '@/shop/product/ProductTile'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'
import { ProductDetailSection, SectionLink } from './parts/ProductDetailSection'
import { RecommendedProductTile } from './parts/RecommendedProductTile'
import { useRecommendedProducts } from './parts/recommendedProducts'

const MAIN_COUNT = 4

type ProductRowProps = { read: Read; products: ProductListItem[] }

const ProductRow = ({ read, products }: ProductRowProps) => {
  const width = calculateItemWidth(useFrame().width)
  return hasFailed(read) ? (
    <PartFailure text="Příslušenství se nepodařilo načíst." onRetry={() => void read.mutate()} />
  ) : (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={products}
      keyExtractor={({ id }) => id}
      style={styles.row}
      contentContainerStyle={styles.rowContent}
      renderItem={({ item }) => <RecommendedProductTile product={item} width={width} />}
    />
  )
}

type MainRecommendedProps = { productId: string; group: RecommendedGroup }

const BaseRecommendedGroup = ({ productId, group: { type, groupId } }: MainRecommendedProps) => {
  const id = type === 'DOCUMENT_GROUP' ? groupId : productId
  // Far down on the page: the next page that the customer opens must not wait for it.
  const { read, products } = useRecommendedProducts(type, id, true)

  return (
    <ProductDetailSection title="Doporučujeme dokoupit">
      <View style={read.isLoading && styles.awaited}>
        <ProductRow read={read} products={products.slice(0, MAIN_COUNT)} />
      </View>
    </ProductDetailSection>
  )
}

const GROUP_TYPES: string[] = ['DOCUMENT_GROUP', 'RELATED', 'RELATED_AUTOMATIC_IMPORTED']

const MainRecommended = (props: MainRecommendedProps) => {
  const { type } = props.group
  const isSupported = GROUP_TYPES.includes(type)
  useEffect(() => {
    if (!isSupported) {
      void log.error(`Attempting to render unsupported recommended group type ${type}`)
    }
  }, [isSupported, type])
  return isSupported && <BaseRecommendedGroup {...props} />
}

const DocumentGroupCarouselOnly = ({ groupId }: { groupId: string }) => {
  const loaderColor = useColors()['loader-color']
  const { read, products } = useRecommendedProducts('DOCUMENT_GROUP', groupId)

  return read.isLoading ? (
    <View style={styles.loading}>
      <Typography marginBottom={gap.gap12}>Probíhá načítání...</Typography>
      <ActivityIndicator size="large" color={loaderColor} />
    </View>
  ) : (
    <ProductRow read={read} products={products} />
  )
}

const RecommendedGroupProduct = ({ groupTitle, groupId }: { groupTitle: string; groupId: string }) => {
  const [isOpen, setIsOpen] = useState(false)
  const color = useColors()['text-link']
  const Arrow = isOpen ? IconUpArrow : IconDownArrow

  const toggle = () => {
    animateNextLayout()
    setIsOpen(!isOpen)
  }

  return (
    <>
      <Pressable role="button" aria-expanded={isOpen} onPress={toggle} style={styles.group}>
        <Typography h3 link style={styles.groupTitle}>
          {groupTitle}
        </Typography>
        <Arrow size={12} color={color} />
      </Pressable>
      {isOpen && <DocumentGroupCarouselOnly groupId={groupId} />}
    </>
  )
}

type ProductDetailRecommendedGroupsProps = { groupsData: RecommendedGroup[]; containerStyle?: StyleProp<ViewStyle> }

/** Groups of products under their names. A group without an id has nothing to open. */
export const ProductDetailRecommendedGroups = ({ groupsData, containerStyle }: ProductDetailRecommendedGroupsProps) => (
  <View style={containerStyle}>
    {groupsData.map(
      ({ groupId, name }) => !!groupId && <RecommendedGroupProduct key={groupId} groupId={groupId} groupTitle={name} />,
    )}
  </View>
)

const OtherRecommended = ({ otherRecommendedGroups }: { otherRecommendedGroups: RecommendedGroup[] }) => {
  const [isExpanded, setIsExpanded] = useState(false)

  const expand = () => {
    animateNextLayout()
    setIsExpanded(true)
  }

  return isExpanded ? (
    <ProductDetailRecommendedGroups groupsData={otherRecommendedGroups} />
  ) : (
    <SectionLink title="Další produkty a příslušenství" Icon={IconDownArrow} onPress={expand} />
  )
}

export const MemoNextProducts = ({ detail }: SectionProps) => {
  const [mainGroup, ...otherGroups] = getRecords(detail.recommendedGroups)

  return (
    mainGroup && (
      <>
        <MainRecommended productId={detail.product.id} group={mainGroup} />
        {otherGroups.length > 0 && <OtherRecommended otherRecommendedGroups={otherGroups} />}
      </>
    )
  )
}

const styles = StyleSheet.create({
  // The row scrolls to the edges of the screen.
  row: { marginHorizontal: -gap.gap12 },
  rowContent: { paddingHorizontal: gap.gap12 },
  // As high as the tiles, so that nothing below moves when they come.
  awaited: { height: 298 },
  loading: { alignItems: 'center', paddingVertical: gap.gap24 },
  group: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  groupTitle: { flex: 1, marginRight: gap.gap12 },
})
