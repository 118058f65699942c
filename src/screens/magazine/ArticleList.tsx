import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { type ReactElement, type Ref, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { MagazineArticle, MagazinePage } from '@/api/records/article'
import { PagerFooter } from '@/components/lists/Pager'
import { RecordBoundary } from '@/components/page/boundaries'
import { PageContainer } from '@/components/page/PageContainer'
import { Typography } from '@/components/texts/Typography'
import { getObjectsWithUniqueIds } from '@/core/lists'
import type { ReadHandle } from '@/data/reading/useApi'
import { createKeyExtractor } from '@/platform/views/createKeyExtractor'
import { PlainCell } from '@/platform/views/plain'
import { RestWhenCovered } from '@/platform/views/RestWhenCovered'
import { useOpenArticle } from '@/shop/magazine/useOpenArticle'
import { gap, sizes } from '@/theme/tokens'
import { BigPlimMagArticleCard, SmallPlimMagArticleCard } from './ArticleCards'
import { Tag } from './Tag'

const keyExtractor = createKeyExtractor(({ id }: MagazineArticle) => id)

type ArticleListProps = {
  ref?: Ref<FlashListRef<MagazineArticle>>
  articles: MagazineArticle[] | undefined
  /** How many of the first articles are shown with their pictures. */
  bigCount?: number
  header: ReactElement
  footer: ReactElement
}

/** Articles below one another, with what stands above and below them. */
export const ArticleList = ({ ref, articles, bigCount = 0, header, footer }: ArticleListProps) => {
  const openArticle = useOpenArticle()
  return (
    <RestWhenCovered>
      <FlashList
        ref={ref}
        data={getObjectsWithUniqueIds(getRecords(articles))}
        keyExtractor={keyExtractor}
        getItemType={(_, index) => (index < bigCount ? 'big' : 'small')}
        CellRendererComponent={PlainCell}
        renderItem={({ item, index }) => (
          <RecordBoundary>
            {index < bigCount ? (
              <BigPlimMagArticleCard article={item} onPress={() => openArticle({ id: item.id })} />
            ) : (
              <SmallPlimMagArticleCard article={item} onPress={(id) => openArticle({ id })} />
            )}
          </RecordBoundary>
        )}
        ListHeaderComponent={header}
        ListFooterComponent={footer}
        testID="testIDArticleList"
      />
    </RestWhenCovered>
  )
}

type PagedArticlesPageProps = {
  read: ReadHandle<MagazinePage>
  heading: string
  /** What the articles have in common. */
  tag: string
  onPageChange: (page: number) => void
  end?: ReactElement
}

/** A page of articles that have something in common, with the way to their other pages. */
export const PagedArticlesPage = ({ read, heading, tag, onPageChange, end }: PagedArticlesPageProps) => {
  const list = useRef<FlashListRef<MagazineArticle>>(null)
  const showPage = (page: number) => {
    list.current?.scrollToOffset({ offset: 0, animated: false })
    onPageChange(page)
  }

  return (
    <PageContainer swr={read} fullscreen scrollable={false} animate={false}>
      <ArticleList
        ref={list}
        articles={read.data?.items}
        header={
          <View style={styles.heading}>
            <Typography header bold role="heading" aria-level={1}>
              {heading}
            </Typography>
            <Tag text={tag} />
          </View>
        }
        footer={
          <>
            <PagerFooter pager={read.data?.pager} onPageChange={showPage} isInPlimMag style={styles.pager} />
            {end}
          </>
        }
      />
    </PageContainer>
  )
}

const styles = StyleSheet.create({
  heading: {
    alignItems: 'flex-start',
    gap: gap.gap12,
    paddingHorizontal: sizes.screenHorizontalPadding,
    paddingTop: gap.gap24,
    paddingBottom: gap.gap8,
  },
  pager: { paddingTop: gap.gap24, paddingBottom: gap.gap8 },
})
