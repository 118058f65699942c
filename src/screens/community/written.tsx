import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PagerInfo } from '@/api/paging'
import { Pressable } from '@/components/buttons/Pressable'
import { RecordList, type RecordListState } from '@/components/lists/RecordList'
import type { RecordListRead } from '@/components/lists/useRecordList'
import { Empty } from '@/components/notices/Empty'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { EmptyContent } from './pictures'

type WrittenTileProps = {
  /** The picture of the product or article that the text is about. */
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

/** All that the customer has written of one kind, page by page. */
export type WrittenRecords<Item> = RecordListState & {
  data: Item[]
  pager?: PagerInfo
  setPage: (page: number) => void
  onLoadMore: () => void
  isValidating: boolean
}

export const toWrittenRecords = <Item,>(list: RecordListRead<Item>): WrittenRecords<Item> => ({
  handle: list.handle,
  reading: list.reading,
  data: list.items,
  pager: list.pager,
  setPage: list.showPage,
  onLoadMore: list.loadMore,
  isValidating: list.isLoadingMore,
})

type WrittenListProps<Item> = WrittenRecords<Item> & {
  emptyTitle: string
  renderTile: (item: Item) => ReactNode
  testID: string
}

export const WrittenList = <Item extends { id: string }>({
  data,
  pager,
  setPage,
  onLoadMore,
  isValidating,
  emptyTitle,
  renderTile,
  ...list
}: WrittenListProps<Item>) => (
  <ViewWithBackground>
    <RecordList
      {...list}
      items={data}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderTile(item)}
      empty={<Empty title={emptyTitle} icon={EmptyContent} action="back" />}
      paging={{ pager, onPageChange: setPage, onLoadMore, isLoadingMore: isValidating }}
      style={styles.list}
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
