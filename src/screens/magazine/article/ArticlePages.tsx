import { CACHED_API } from '@/api/CACHED_API'
import { PageContainer } from '@/components/page/PageContainer'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { preloadRead } from '@/data/preloadRead'
import type { ScreenProps } from '@/navigation/routes'
import { useArticlesData } from '../magazineData'
import { Article } from './Article'
import { PageHeader } from './PageHeader'

type ArticlePageWithIdProps = ScreenProps<'ArticleDetailWithId'>

export const ArticlePageWithId = ({ route }: ArticlePageWithIdProps) => {
  const { id, productId } = route.params
  const read = useArticlesData(id)

  if (read.data?.id) {
    return <Article data={read.data} productId={productId} />
  }
  const missing = { is: !!read.data, text: 'Článek se nepodařilo načíst.', buttonText: TRY_AGAIN }
  return (
    // The way back is there before the article, and also when none comes.
    <ViewWithBackground>
      <PageHeader productId={productId} />
      <PageContainer swr={read} errors={[missing]} scrollable={false} animate={false} />
    </ViewWithBackground>
  )
}

ArticlePageWithId.preload = (params?: ArticlePageWithIdProps['route']['params']) => {
  if (params) {
    preloadRead(CACHED_API.ARTICLES, params.id)
  }
}

/** An article that its opener holds already. */
export const ArticleDetailWithArticle = ({ route }: ScreenProps<'RootArticleDetailWithArticle'>) => (
  <Article data={route.params.article} withHeaderTitle={false} />
)
