import type { ScreenProps } from '@/navigation/routes'
import { LastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { PagedArticlesPage } from './ArticleList'
import { PLIM_API_PAGESIZE, usePlimSubCategoryData } from './magazineData'
import { usePageable } from './usePageable'

export const PlimMagSubCategoryArticlesPage = ({ navigation, route }: ScreenProps<'PlimMagSubCategoryArticles'>) => {
  const { title, subCategory, category } = route.params
  const { pageable, setPage } = usePageable(PLIM_API_PAGESIZE)
  const articles = usePlimSubCategoryData(subCategory, category, pageable)

  return (
    <PagedArticlesPage
      read={articles}
      heading="Podkategorie"
      tag={title}
      onPageChange={setPage}
      openArticle={(id) => navigation.navigate('ArticleDetailWithId', { id })}
      end={<LastVisitedProducts />}
    />
  )
}
