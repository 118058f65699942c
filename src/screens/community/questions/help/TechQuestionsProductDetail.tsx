import { useNavigation } from '@react-navigation/native'
import { type ComponentProps, type PropsWithChildren, useRef } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import type { ProductDetailProduct } from '@/api/records/productDetail'
import { sizes } from '@/theme/tokens'
import { useIsAddingReviewEnabled } from '../../reviews/reviews'
import { ReviewsDiscussionsSection } from './ReviewsDiscussionsSection'
import { TechQuestionsProductInfo } from './TechQuestionsProductInfo'
import { TechQuestionsQuickHelp } from './TechQuestionsQuickHelp'

type Section = ComponentProps<typeof ReviewsDiscussionsSection>

type TechQuestionsProductDetailProps = PropsWithChildren<
  Pick<Section, 'product' | 'discussions' | 'showAllTopics' | 'showComments' | 'onSearchInputPress'> & {
    /** What the customer may do. Absent until the product has been read. */
    productsData?: Partial<ProductDetailProduct>
    techSpecs?: ProductDetailProduct['productTechSpecs']
    onReviewsPress: () => void
    onDiscussionsPress: () => void
  }
>

/** All that may help with a product. The children stand before what others wrote. */
export const TechQuestionsProductDetail = ({
  product,
  productsData,
  techSpecs,
  onReviewsPress,
  onDiscussionsPress,
  children,
  ...section
}: TechQuestionsProductDetailProps) => {
  const { reviewRestriction, discussionRestriction } = productsData ?? {}
  const navigation = useNavigation()
  const isReviewMissing = useIsAddingReviewEnabled(product.currentUserReviewId)
  const page = useRef<ScrollViewInstance>(null)
  const places = useRef({ section: 0, reviews: 0, discussions: 0 })
  const scrollTo = (block: 'reviews' | 'discussions') =>
    page.current?.scrollTo({ y: places.current.section + places.current[block] })

  return (
    <ScrollView
      ref={page}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: sizes.fixBottomSpace }}
    >
      <TechQuestionsProductInfo
        product={product}
        onRatingStarsPress={() => scrollTo('reviews')}
        onCommentCountPress={() => scrollTo('discussions')}
        onAvailabilityPress={() => navigation.navigate('RootProductDetailAvailability', { productId: product.id })}
      />
      <TechQuestionsQuickHelp
        onTechParamsPress={
          techSpecs && (() => navigation.navigate('RootProductDetailTechSpec', { techSpec: techSpecs }))
        }
        onReviewsPress={reviewRestriction === 'ALLOW' && isReviewMissing ? onReviewsPress : undefined}
        onDiscussionsPress={discussionRestriction === 'ALLOW' ? onDiscussionsPress : undefined}
        isLoading={!productsData}
      />
      {children}
      <View
        onLayout={({ nativeEvent }) => {
          places.current.section = nativeEvent.layout.y
        }}
      >
        <ReviewsDiscussionsSection
          {...section}
          product={product}
          reviewRestriction={reviewRestriction}
          discussionRestriction={discussionRestriction}
          setReviewsCoords={(y) => {
            places.current.reviews = y
          }}
          setDiscussionCoords={(y) => {
            places.current.discussions = y
          }}
        />
      </View>
    </ScrollView>
  )
}
