import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import type { MagazineArticle } from '@/api/records/article'
import { PageContainer } from '@/components/page/PageContainer'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { preloadRead } from '@/data/reading/preloadRead'
import type { ScreenProps } from '@/navigation/routes'
import { useArticlesData } from '../magazineData'
import { Article } from './Article'
import { PageHeader } from './PageHeader'

/** Shown until the article is there: that it is loading, or what went wrong. */
const ArticleToCome = ({ read }: { read: ReturnType<typeof useArticlesData> }) => {
  const missing = { is: !!read.data, text: 'Článek se nepodařilo načíst.', buttonText: TRY_AGAIN }
  return <PageContainer swr={read} errors={[missing]} scrollable={false} animate={false} />
}

type ArticlePageWithIdProps = ScreenProps<'ArticleDetailWithId'>

export const ArticlePageWithId = ({ route }: ArticlePageWithIdProps) => {
  const { id, productId } = route.params
  const read = useArticlesData(id)

  if (read.data?.id) {
    return <Article data={read.data} productId={productId} />
  }
  return (
    // The header is there before the article, so that the customer can go back even if none comes.
    <ViewWithBackground>
      <PageHeader productId={productId} />
      <ArticleToCome read={read} />
    </ViewWithBackground>
  )
}

ArticlePageWithId.preload = (params?: ArticlePageWithIdProps['route']['params']) => {
  if (params) {
    preloadRead(CACHED_API.ARTICLES, params.id)
  }
}

const ArticleWithoutText = ({ article }: { article: MagazineArticle }) => {
  const read = useArticlesData(article.id)

  return read.data?.id ? (
    <Article data={read.data} withHeaderTitle={false} />
  ) : (
    <Article data={article} withHeaderTitle={false}>
      <View style={styles.text}>
        <ArticleToCome read={read} />
      </View>
    </Article>
  )
}

/** An article that its opener holds already. Banners bring some along without their text. */
export const ArticleDetailWithArticle = ({ route }: ScreenProps<'RootArticleDetailWithArticle'>) => {
  const { article } = route.params
  return article.body ? <Article data={article} withHeaderTitle={false} /> : <ArticleWithoutText article={article} />
}

const styles = StyleSheet.create({ text: { height: 400 } })
