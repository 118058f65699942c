import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { Banner } from '@/api/records/banner'
import type { CategoryNode } from '@/api/records/category'
import type { EditableSmallBannerConfig } from '@/api/records/config'
import type { OrderRecord } from '@/api/records/order'
import { PartFailure } from '@/components/notices/PartFailure'
import { RecordBoundary } from '@/components/page/boundaries'
import { MemoBannerSkeleton, RedMenuSkeleton } from '@/components/pictures/menuSkeletons'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import { RedMenu } from '@/shop/category/RedMenu'
import { useParsedData } from '@/shop/promotions/parsedData'
import { TavoroSmallBannerContainer } from '@/shop/promotions/TavoroSmallBanner'
import { MemoSearchButton } from '@/shop/search/SearchButton'
import { sizes } from '@/theme/tokens'
import { BANNERS_HEIGHT, Banners } from './Banners'
import { ContactlessPickupCardContainer } from './ContactlessPickupCardContainer'
import { READ_FAILURE } from './homeData'
import { useHomePageBanner } from './useHomePageBanner'

type HomeHeaderProps = {
  /** Nothing while they are loading. */
  banners?: Banner[]
  /** Nothing while it is loading. */
  redMenuItems?: CategoryNode[]
  contactlessOrder?: OrderRecord
  /** False if its configuration comes late: no room is kept for the banner, so it would push the page down. */
  hasPartnerBanner: boolean
  /** Given when the menu could not be read. */
  onRetry?: () => void
}

/** Banners and menu do not wait for each other: their places are kept. */
export const MemoHomeHeaderComponent = ({
  banners,
  redMenuItems,
  contactlessOrder,
  hasPartnerBanner,
  onRetry,
}: HomeHeaderProps) => {
  const { navigate } = useNavigation()
  const { isContactlessActive } = useLocalSettings()
  const parsedEditableBanner = useParsedData<EditableSmallBannerConfig>(useHomePageBanner().editableBanner)
  const partnerBanner = hasPartnerBanner && <TavoroSmallBannerContainer parsedEditableBanner={parsedEditableBanner} />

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
      {banners ? (
        <RecordBoundary>{banners.length > 0 ? <Banners data={banners} /> : partnerBanner}</RecordBoundary>
      ) : (
        <View style={styles.bannersToCome}>
          <MemoBannerSkeleton />
        </View>
      )}
      {onRetry ? (
        <PartFailure text={READ_FAILURE} onRetry={onRetry} />
      ) : redMenuItems ? (
        redMenuItems.length > 0 && (
          <RecordBoundary>
            <RedMenu
              topCategoryItems={redMenuItems}
              onLowerCategoryPress={(selectedCategory) =>
                navigate('CategoryDetailPage', { selectedCategory, isInHomePage: true })
              }
            />
          </RecordBoundary>
        )
      ) : (
        <RedMenuSkeleton />
      )}
      {!!banners?.length && partnerBanner}
    </>
  )
}

const styles = StyleSheet.create({
  search: { paddingTop: sizes.screenHorizontalPadding, paddingHorizontal: sizes.screenHorizontalPadding },
  bannersToCome: { height: BANNERS_HEIGHT },
})
