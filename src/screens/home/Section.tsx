import { useNavigation } from '@react-navigation/native'
import type { SaleSticker } from '@/api/records/category'
import type { TimeLimitedOfferBanner } from '@/api/records/home'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { CATEGORY_SALES_TITLE_NAME } from '@/shop/category/salesCategory'
import { ActionTileCarousel } from '@/shop/offers/saleTiles'
import { ProductRow } from '@/shop/product/ProductRow'
import { useBlackFridayTreeItemId } from '@/state/customer/webConfigHooks'
import { BlackFridayBanner, MemoActionOfferCarouselContainer } from './lateParts'
import { sectionStyles } from './sectionStyles'
import { ACTION_OFFER_CAROUSEL_NAME, type ListSection } from './sections'

const SaleRow = ({ sales }: { sales: SaleSticker[] }) => {
  const { navigate } = useNavigation()
  const open = ({ id, name, seoTitle, stickerSemanticUrl }: SaleSticker) =>
    stickerSemanticUrl
      ? navigate('CategorySalesProductsList', { id, name, stickerSemanticUrl })
      : navigate('SpecCategoryList', { id, name, seoTitle })

  return <ActionTileCarousel data={sales.map((sale) => ({ ...sale, onPress: () => open(sale) }))} />
}

export const MemoBlackFridayBanner = () => {
  const isActive = useIsBlackFridayActive()
  const categoryId = useBlackFridayTreeItemId()
  return isActive && categoryId ? <BlackFridayBanner categoryId={categoryId} /> : null
}

type SectionProps = { section: ListSection; sales: SaleSticker[]; offers?: TimeLimitedOfferBanner[] }

/** One row of the page under its name. The time-limited offers have names of their own. */
export const Section = ({ section: { id, products }, sales, offers }: SectionProps) =>
  id === ACTION_OFFER_CAROUSEL_NAME ? (
    <MemoActionOfferCarouselContainer data={offers} />
  ) : (
    <>
      <Typography bold role="heading" style={sectionStyles.header}>
        {id}
      </Typography>
      {id === CATEGORY_SALES_TITLE_NAME ? (
        <SaleRow sales={sales} />
      ) : (
        <ProductRow products={products} style={sectionStyles.row} />
      )}
    </>
  )
