import type { ComponentType, ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { ProductDetailResponse } from '@/api/records/productDetail'
import { PartBoundary } from '@/components/page/boundaries'
import { LoadingLayout } from '@/components/page/LoadingLayout'
import { useGrowingCount } from '@/components/page/useGrowingCount'
import { isFulfilledArray } from '@/core/lists'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { LastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { gap } from '@/theme/tokens'
import { MemoAppleConfigurationOptions } from '../sections/MemoAppleConfigurationOptions'
import { MemoCategoryLink } from '../sections/MemoCategoryLink'
import { MemoImageSlider } from '../sections/MemoImageSlider'
import { MemoKeyProperties } from '../sections/MemoKeyProperties'
import { MemoNextProducts } from '../sections/MemoNextProducts'
import { MemoProductActionTypeBars } from '../sections/MemoProductActionTypeBars'
import { MemoProductArticles } from '../sections/MemoProductArticles'
import { MemoProductDetailAttachments } from '../sections/MemoProductDetailAttachments'
import { MemoProductDetailBFInfoBoxContainer } from '../sections/MemoProductDetailBFInfoBoxContainer'
import { MemoProductDetailDescriptionAndTechSpec } from '../sections/MemoProductDetailDescriptionAndTechSpec'
import { MemoProductDetailDiscount } from '../sections/MemoProductDetailDiscount'
import { MemoProductDetailGifts } from '../sections/MemoProductDetailGifts'
import { MemoProductDetailReviewsAndDiscussions } from '../sections/MemoProductDetailReviewsAndDiscussions'
import { MemoProductDetailStickers } from '../sections/MemoProductDetailStickers'
import { MemoProductDetailVariants } from '../sections/MemoProductDetailVariants'
import { MemoProductDetailWarranty } from '../sections/MemoProductDetailWarranty'
import { MemoProductServices } from '../sections/MemoProductServices'
import { MemoProductTitle } from '../sections/MemoProductTitle'
import { MemoProductVanillaData } from '../sections/MemoProductVanillaData'
import { MemoProductDetailBFCountdown, MemoProductDetailBFSoldOut } from './blackFriday'
import { MemoActionHeaderIcons } from './MemoActionHeaderIcons'
import { MemoProductPriceAndAvailability } from './MemoProductPriceAndAvailability'
import type { PageProps, SectionProps } from './section'

type Row = {
  Section: ComponentType<SectionProps>
  /** Reaches from edge to edge of the screen. */
  isWide?: boolean
  /** Without it, the section is always shown. */
  isShown?: (detail: ProductDetailResponse, isBlackFriday: boolean) => boolean
  /**
   * What stands there before the product is read: `true` draws the section from what the pressed tile knew, a number
   * keeps that height free.
   */
  preview?: true | number
}

const isLinkedOffer: Row['isShown'] = ({ product }) => !!product.linkedProductId

/** The page from top to bottom. */
const ROWS: Row[] = [
  { Section: MemoProductDetailStickers, isWide: true, preview: true },
  { Section: MemoImageSlider, isWide: true, preview: true },
  { Section: MemoProductDetailBFSoldOut, isShown: isLinkedOffer },
  {
    Section: MemoCategoryLink,
    isWide: true,
    isShown: ({ product }) => isFulfilledArray(product.defaultCategory?.path),
    preview: 52,
  },
  { Section: MemoActionHeaderIcons, preview: 52 },
  { Section: MemoProductActionTypeBars },
  { Section: MemoProductTitle, preview: true },
  { Section: MemoProductVanillaData },
  { Section: MemoAppleConfigurationOptions },
  { Section: MemoProductDetailVariants },
  { Section: MemoProductDetailBFCountdown, isShown: isLinkedOffer },
  {
    Section: MemoProductPriceAndAvailability,
    isShown: ({ product }) => product.sellingState !== 'NOT_SALEABLE',
  },
  { Section: MemoProductDetailBFInfoBoxContainer, isShown: (_, isBlackFriday) => isBlackFriday },
  { Section: MemoProductDetailDiscount },
  { Section: MemoProductServices, isShown: ({ sellingOptionGroups }) => isFulfilledArray(sellingOptionGroups) },
  { Section: MemoProductDetailGifts },
  { Section: MemoProductDetailDescriptionAndTechSpec },
  {
    Section: MemoProductDetailWarranty,
    // Only `null` hides the note. A record without the field still shows it.
    isShown: ({ product }) => product.warrantyServiceName !== null && !!product.warrantyNote,
  },
  { Section: MemoProductDetailAttachments, isShown: ({ product }) => isFulfilledArray(product.attachments) },
  { Section: MemoNextProducts },
  { Section: MemoProductArticles, isShown: ({ product }) => isFulfilledArray(product.articles) },
  { Section: MemoProductDetailReviewsAndDiscussions },
  { Section: MemoKeyProperties },
]

/** The rows down to the price. They fill more than a screen, and are drawn first. */
const FIRST_ROWS = ROWS.findIndex(({ Section }) => Section === MemoProductPriceAndAvailability) + 1

type ProductDetailProps = PageProps & {
  /** Without it, the page shows the products that the customer himself has looked at. */
  lastVisitedProducts?: ReactNode
}

export const ProductDetail = ({ detail, isPreview, lastVisitedProducts }: ProductDetailProps) => {
  const drawnRows = ROWS.slice(0, useGrowingCount(FIRST_ROWS, isPreview ? FIRST_ROWS : ROWS.length))
  const isBlackFriday = useIsBlackFridayActive()
  const isDrawn = ({ isShown, preview }: Row) => (isPreview ? !!preview : !isShown || isShown(detail, isBlackFriday))

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      testID="testIDProductDetailScrollView"
    >
      {drawnRows.map(
        (row, index) =>
          isDrawn(row) && (
            // biome-ignore lint/suspicious/noArrayIndexKey: the table never changes
            <View key={index} style={!row.isWide && styles.column}>
              {isPreview && typeof row.preview === 'number' ? (
                <View style={{ height: row.preview }} />
              ) : (
                <PartBoundary name={`the section ${index + 1} of a product`}>
                  <row.Section detail={detail} />
                </PartBoundary>
              )}
            </View>
          ),
      )}
      {drawnRows.length === ROWS.length && (
        <PartBoundary name="the products last visited">{lastVisitedProducts ?? <LastVisitedProducts />}</PartBoundary>
      )}
      {isPreview && <LoadingLayout hasDelay />}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // The button that opens the comparison floats over the end of the page.
  content: { flexGrow: 1, paddingBottom: 70 },
  column: { paddingHorizontal: gap.gap12 },
})
