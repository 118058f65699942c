import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { MagazineArticle } from '@/api/records/article'
import type { ProductListItem } from '@/api/records/product'
import { PartBoundary } from '@/components/page/boundaries'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { HTMLContent } from '@/components/texts/html'
import { Typography } from '@/components/texts/Typography'
import { useDiscussionData } from '@/shop/discussion/discussions'
import { TopDiscussions } from '@/shop/discussion/TopDiscussions'
import { LastVisitedProducts, MemoLastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { gap, sizes } from '@/theme/tokens'
import { SmallPlimMagArticleCard } from '../ArticleCards'
import { Tag } from '../Tag'

type ArticleProps = { data: MagazineArticle }

/** What an article says, and everything that it leads to. */
export const ArticleContent = ({ data }: ArticleProps) => {
  const products = getRecords(data.relProducts)
  const keywords = getRecords(data.keywords)
  const articles = getRecords(data.relArticle)

  return (
    <View style={styles.content}>
      <View style={styles.inset}>
        <PartBoundary name="the text of an article">
          <HTMLContent html={data.body} />
        </PartBoundary>
      </View>
      {products.length > 0 && <ArticleProducts relProducts={products} />}
      {keywords.length > 0 && <Tags keywords={keywords} />}
      {articles.length > 0 && <RelatedArticles relArticle={articles} />}
      <PartBoundary name="the discussion of an article">
        <ArticleDiscussion data={data} />
      </PartBoundary>
      <LastVisitedProducts />
    </View>
  )
}

const ArticleProducts = ({ relProducts }: { relProducts: ProductListItem[] }) => (
  <View>
    <Typography bold center role="heading">
      Produkty v tomto článku
    </Typography>
    <MemoLastVisitedProducts isTitleVisible={false} items={relProducts} carouselStyle={styles.carousel} />
  </View>
)

const Tags = ({ keywords }: { keywords: string[] }) => {
  const openAbove = useOpenAbove()
  return (
    <View style={[styles.inset, styles.group]}>
      <Typography h3 bold role="heading">
        Tagy
      </Typography>
      <View style={styles.tags}>
        {keywords.map((tag) => (
          <Tag key={tag} text={tag} onPress={() => openAbove('TagPage', { tag })} />
        ))}
      </View>
    </View>
  )
}

const RelatedArticles = ({ relArticle }: { relArticle: MagazineArticle[] }) => {
  const navigation = useNavigation()
  return (
    <View>
      <Typography header bold role="heading" style={styles.inset}>
        Podobné články
      </Typography>
      {relArticle.map((article) => (
        <SmallPlimMagArticleCard
          key={article.id}
          article={article}
          onPress={(id) => navigation.navigate('ArticleDetailWithId', { id })}
        />
      ))}
    </View>
  )
}

const ArticleDiscussion = ({ data: { id, title, plimPictureUrl } }: ArticleProps) => {
  const openAbove = useOpenAbove()
  const firstPage = useDiscussionData(id).data?.[0]
  const product = { id, name: title, thumbUrl: plimPictureUrl }

  return (
    firstPage?.pager && (
      <View style={styles.inset}>
        <TopDiscussions
          isInPlimMag
          productId={id}
          discussions={firstPage.items}
          countOfDiscussionRows={firstPage.pager.itemsTotal}
          showAllTopics={() => openAbove('RootMagDiscussions', product)}
          showComments={(threadId) => openAbove('RootMagDiscussionsThread', { product, threadId })}
        />
      </View>
    )
  )
}

const styles = StyleSheet.create({
  content: { gap: gap.gap28, paddingBottom: gap.gap28 },
  inset: { paddingHorizontal: sizes.screenHorizontalPadding },
  group: { gap: gap.gap12 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap8 },
  carousel: { paddingHorizontal: gap.gap12 },
})
