import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { RecordList } from '@/components/lists/RecordList'
import type { RecordListRead } from '@/components/lists/useRecordList'
import { Empty } from '@/components/notices/Empty'
import { RecordBoundary } from '@/components/page/boundaries'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { EmptyContent } from './pictures'

type WrittenTileProps = {
  /** Of what it was written about. */
  pictureUrl?: string | null
  children: ReactNode
  linkText: string
  onPress: () => void
}

/** Something that the customer has written, and the way to it. */
export const WrittenTile = ({ pictureUrl, children, linkText, onPress }: WrittenTileProps) => {
  const themeColors = useColors()
  const borderColor = themeColors['border-productTile']

  return (
    <View style={[styles.tile, { borderColor }]}>
      <View style={[styles.upper, { borderColor }]}>
        <ProductPicture uri={pictureUrl} width={40} height={40} />
        <View style={styles.texts}>{children}</View>
      </View>
      <Pressable role="button" onPress={onPress} style={styles.lower}>
        <Typography center color={themeColors['text-secondary']}>
          {linkText}
        </Typography>
      </Pressable>
    </View>
  )
}

type WrittenListProps<Item> = {
  list: RecordListRead<Item>
  emptyTitle: string
  renderTile: (item: Item) => ReactNode
  testID: string
}

/** The page of all that the customer has written of one kind. */
export const WrittenList = <Item extends { id: string }>({
  list,
  emptyTitle,
  renderTile,
  testID,
}: WrittenListProps<Item>) => (
  <ViewWithBackground>
    <RecordList
      handle={list.handle}
      reading={list.reading}
      items={list.items}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <RecordBoundary>{renderTile(item)}</RecordBoundary>}
      empty={<Empty title={emptyTitle} icon={EmptyContent} action="back" />}
      paging={{
        pager: list.pager,
        onPageChange: list.showPage,
        onLoadMore: list.loadMore,
        isLoadingMore: list.isLoadingMore,
      }}
      style={styles.list}
      testID={testID}
    />
  </ViewWithBackground>
)

const styles = StyleSheet.create({
  list: { paddingTop: gap.gap12, gap: gap.gap12 },
  tile: { borderWidth: 1, borderRadius: border.radiusMedium },
  upper: { flexDirection: 'row', alignItems: 'center', gap: gap.gap12, padding: gap.gap12, borderBottomWidth: 1 },
  texts: { flex: 1, gap: gap.gap4 },
  lower: { minHeight: 44, justifyContent: 'center', paddingHorizontal: sizes.screenHorizontalPadding },
})
