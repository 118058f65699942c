import type { ScreenProps } from '@/navigation/routes'
import { LastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { PagedArticlesPage } from './ArticleList'
import { usePageable, usePlimSubCategoryData } from './magazineData'

export const PlimMagSubCategoryArticlesPage = ({ route }: ScreenProps<'PlimMagSubCategoryArticles'>) => {
  const { title, subCategory, category } = route.params
  const { pageable, setPage } = usePageable()
  const articles = usePlimSubCategoryData(subCategory, category, pageable)

  return (
    <PagedArticlesPage
      read={articles}
      heading="Podkategorie"
      tag={title}
      onPageChange={setPage}
      end={<LastVisitedProducts />}
    />
  )
}
