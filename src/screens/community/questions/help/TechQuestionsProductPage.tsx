import { useRef } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { mergeInfiniteData } from '@/api/paging'
import { useModal } from '@/components/notices/Modal'
import { PartFailure } from '@/components/notices/PartFailure'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import type { ScreenProps } from '@/navigation/routes'
import { useDiscussionData } from '@/shop/discussion/discussions'
import { NewDiscussion } from '@/shop/discussion/NewDiscussion'
import { useProductsData } from '@/shop/product/productData'
import { sizes } from '@/theme/tokens'
import { useIsAddingReviewEnabled } from '../../reviews/reviews'
import { TechQuestionsProductInfo } from './TechQuestionsProductInfo'
import { TechQuestionsQuickHelp } from './TechQuestionsQuickHelp'
import { TechQuestionsReviewsDiscussions } from './TechQuestionsReviewsDiscussions'

/** Gathers what may answer a question about a product. */
export const TechQuestionsProductPage = ({ navigation, route }: ScreenProps<'TechQuestionsProductDetail'>) => {
  const { id } = route.params.product
  const detail = useProductsData(id)
  const known = detail.data?.product
  const product = {
    ...route.params.product,
    ...known,
    numberOfComments: known?.countOfDiscussionRows ?? route.params.product.numberOfComments,
  }
  const { name, thumbUrl, normalPrice: price } = product
  const { productTechSpecs: techSpec, reviewRestriction, discussionRestriction } = known ?? {}
  const discussions = getRecords(mergeInfiniteData(getRecords(useDiscussionData(id).data))?.items)
  const isReviewMissing = useIsAddingReviewEnabled(known?.currentUserReviewId)
  const { open: openNewTopic, ...newTopic } = useModal()

  const page = useRef<ScrollViewInstance>(null)
  const places = useRef({ section: 0, reviews: 0, discussions: 0 })
  const scrollTo = (block: 'reviews' | 'discussions') =>
    page.current?.scrollTo({ y: places.current.section + places.current[block] })

  const subject = { id, name, thumbUrl, price, discussionRestriction }
  const item = { id, name, thumbUrl: thumbUrl || undefined }

  return (
    <ViewWithBackground>
      <ScrollView ref={page} contentContainerStyle={{ paddingBottom: sizes.fixBottomSpace }}>
        <TechQuestionsProductInfo
          product={product}
          onRatingStarsPress={() => scrollTo('reviews')}
          onCommentCountPress={() => scrollTo('discussions')}
          onAvailabilityPress={() => navigation.navigate('RootProductDetailAvailability', { productId: id })}
        />
        <TechQuestionsQuickHelp
          onTechParamsPress={techSpec && (() => navigation.navigate('RootProductDetailTechSpec', { techSpec }))}
          onReviewsPress={
            reviewRestriction === 'ALLOW' && isReviewMissing
              ? () => navigation.navigate('RootProductDetailAddReview', { item })
              : undefined
          }
          onDiscussionsPress={discussionRestriction === 'ALLOW' ? openNewTopic : undefined}
        />
        {!known && !!detail.error && (
          <PartFailure text="Hodnocení a diskuzi se nepodařilo načíst." onRetry={() => void detail.mutate()} />
        )}
        <View
          onLayout={({ nativeEvent }) => {
            places.current.section = nativeEvent.layout.y
          }}
        >
          <TechQuestionsReviewsDiscussions
            product={known}
            discussions={discussions}
            showAllTopics={() => navigation.navigate('RootDiscussions', subject)}
            showComments={(threadId) => navigation.navigate('RootDiscussionsThread', { product: subject, threadId })}
            onSearchInputPress={() =>
              navigation.navigate('TechQuestionsReviewsDiscussions', {
                productId: id,
                productName: name,
                thumbUrl,
                price,
                discussionRestriction,
              })
            }
            setReviewsCoords={(y) => {
              places.current.reviews = y
            }}
            setDiscussionCoords={(y) => {
              places.current.discussions = y
            }}
          />
        </View>
      </ScrollView>
      <NewDiscussion {...newTopic} subjectId={id} />
    </ViewWithBackground>
  )
}
