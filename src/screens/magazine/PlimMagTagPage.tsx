import type { ScreenProps } from '@/navigation/routes'
import { PagedArticlesPage } from './ArticleList'
import { PLIM_API_PAGESIZE, usePlimTagData } from './magazineData'
import { usePageable } from './usePageable'

export const PlimMagTagPage = ({ navigation, route: { params } }: ScreenProps<'TagPage'>) => {
  const { pageable, setPage } = usePageable(PLIM_API_PAGESIZE)

  return (
    <PagedArticlesPage
      read={usePlimTagData(params.tag, pageable)}
      heading="Tagy"
      tag={params.tag}
      onPageChange={setPage}
      openArticle={(id) => navigation.navigate('ArticleDetailWithId', { id })}
    />
  )
}
