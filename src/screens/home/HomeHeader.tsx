import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { Banner } from '@/api/records/banner'
import type { CategoryNode } from '@/api/records/category'
import type { EditableSmallBannerConfig } from '@/api/records/config'
import type { OrderRecord } from '@/api/records/order'
import { RecordBoundary } from '@/components/page/boundaries'
import { MemoBannerSkeleton, MemoHomeRedMenuBannerSkeleton } from '@/components/pictures/menuSkeletons'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import { RedMenu } from '@/shop/category/RedMenu'
import { useParsedData } from '@/shop/promotions/parsedData'
import { TavoroSmallBannerContainer } from '@/shop/promotions/TavoroSmallBanner'
import { MemoSearchButton } from '@/shop/search/SearchButton'
import { sizes } from '@/theme/tokens'
import { BANNERS_HEIGHT, Banners } from './Banners'
import { ContactlessPickupCardContainer } from './ContactlessPickupCardContainer'
import { HomeFailure } from './HomeFailure'
import { useHomePageBanner } from './useHomePageBanner'

type RedMenuBannerProps = {
  /** Nothing while they are loading. */
  banners?: Banner[]
  redMenuItems: CategoryNode[]
  parsedEditableBanner: EditableSmallBannerConfig | null
}

/** The menu does not wait for the banners: their place is kept. */
const HomeRedMenuBannerContainer = ({ banners, redMenuItems, parsedEditableBanner }: RedMenuBannerProps) => {
  const { navigate } = useNavigation()
  const partnerBanner = <TavoroSmallBannerContainer parsedEditableBanner={parsedEditableBanner} />

  return (
    <>
      {banners ? (
        <RecordBoundary>{banners.length > 0 ? <Banners data={banners} /> : partnerBanner}</RecordBoundary>
      ) : (
        <View style={styles.bannersToCome}>
          <MemoBannerSkeleton />
        </View>
      )}
      {redMenuItems.length > 0 && (
        <RedMenu
          topCategoryItems={redMenuItems}
          onLowerCategoryPress={(selectedCategory) =>
            navigate('CategoryDetailPage', { selectedCategory, isInHomePage: true })
          }
        />
      )}
      {!!banners?.length && partnerBanner}
    </>
  )
}

type HomeHeaderProps = Omit<RedMenuBannerProps, 'parsedEditableBanner' | 'redMenuItems'> & {
  redMenuItems?: CategoryNode[]
  contactlessOrder?: OrderRecord
  /** Given when the menu could not be read. */
  onRetry?: () => void
}

export const MemoHomeHeaderComponent = ({ banners, redMenuItems, contactlessOrder, onRetry }: HomeHeaderProps) => {
  const { navigate } = useNavigation()
  const { isContactlessActive } = useLocalSettings()
  const parsedEditableBanner = useParsedData<EditableSmallBannerConfig>(useHomePageBanner().editableBanner)

  return (
    <>
      <View style={styles.search}>
        <MemoSearchButton onPress={() => navigate('Search')} />
      </View>
      {contactlessOrder && isContactlessActive && (
        <RecordBoundary>
          <ContactlessPickupCardContainer key={contactlessOrder.orderId} order={contactlessOrder} />
        </RecordBoundary>
      )}
      {redMenuItems ? (
        <HomeRedMenuBannerContainer
          banners={banners}
          redMenuItems={redMenuItems}
          parsedEditableBanner={parsedEditableBanner}
        />
      ) : onRetry ? (
        <HomeFailure onRetry={onRetry} />
      ) : (
        <MemoHomeRedMenuBannerSkeleton />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  search: { paddingTop: sizes.screenHorizontalPadding, paddingHorizontal: sizes.screenHorizontalPadding },
  bannersToCome: { height: BANNERS_HEIGHT },
})
