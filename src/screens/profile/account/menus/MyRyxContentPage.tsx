import { MenuItems } from '@/components/lists/MenuItems'
import { PageContainer } from '@/components/page/PageContainer'
import { useUserData } from '@/data/userData'
import type { ScreenProps } from '@/navigation/routes'
import { useCompareDataCount } from '@/shop/comparison/comparison'
import { getMyRyxContentMenuItems } from './accountMenus'
import type { OpenRoute } from './infoMenuActions'
import { getAllCount } from './menuCounts'

type MyRyxContentPageProps = { items: Parameters<typeof getMyRyxContentMenuItems>[0] }

export const MyRyxContentPage = ({ items }: MyRyxContentPageProps) => (
  <MenuItems items={getMyRyxContentMenuItems(items)} />
)

/** The page of the route: says where the rows lead. */
export const MyRyxContentPageContainer = ({ navigation }: ScreenProps<'MyContent'>) => {
  const user = useUserData()
  const comparedCount = useCompareDataCount()
  const counts = user.data?.menuItems
  const open: OpenRoute = navigation.navigate
  const leadTo = (route: Parameters<OpenRoute>[0], badge?: number) => ({
    onPress: () => open(route),
    badge,
    type: 'classic' as const,
  })

  return (
    <PageContainer swr={user} isForCustomers fullscreen padding scrollable animate={false}>
      <MyRyxContentPage
        items={{
          favorites: leadTo('UserFavorites', getAllCount(counts, 'FAVORITE_PRODUCTS')),
          compares: leadTo('UserProductCompare', comparedCount),
          'user-product-lists': leadTo('UserProductLists', getAllCount(counts, 'PRODUCT_LISTS')),
          watchdogs: leadTo('WatchDogs', getAllCount(counts, 'PRICES_AND_NEWS_MONITORING')),
          reviews: leadTo('Reviews', getAllCount(counts, 'REVIEWS')),
          discussionContributions: leadTo('UserDiscussionContributions', getAllCount(counts, 'COMMENTS')),
        }}
      />
    </PageContainer>
  )
}
