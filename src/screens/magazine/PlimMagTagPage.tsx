import type { ScreenProps } from '@/navigation/routes'
import { PagedArticlesPage } from './ArticleList'
import { usePageable, usePlimTagData } from './magazineData'

export const PlimMagTagPage = ({ route: { params } }: ScreenProps<'TagPage'>) => {
  const { pageable, setPage } = usePageable()

  return (
    <PagedArticlesPage
      read={usePlimTagData(params.tag, pageable)}
      heading="Tagy"
      tag={params.tag}
      onPageChange={setPage}
    />
  )
}
