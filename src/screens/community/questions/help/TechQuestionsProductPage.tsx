import { getRecords } from '@/api/getRecords'
import { mergeInfiniteData } from '@/api/paging'
import { PartFailure } from '@/components/notices/PartFailure'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import type { ScreenProps } from '@/navigation/routes'
import { useDiscussionData } from '@/shop/discussion/discussions'
import { NewDiscussion, useNewDiscussion } from '@/shop/discussion/NewDiscussion'
import { useProductsData } from '@/shop/product/productData'
import { TechQuestionsProductDetail } from './TechQuestionsProductDetail'

/** Gathers what may answer a question about a product. */
export const TechQuestionsProductPage = ({ navigation, route }: ScreenProps<'TechQuestionsProductDetail'>) => {
  const { id } = route.params.product
  const detail = useProductsData(id)
  const known = detail.data?.product
  const product = {
    ...route.params.product,
    ...known,
    currentUserReviewId: known?.currentUserReviewId,
  }
  const { name, thumbUrl, normalPrice: price } = product
  const discussions = getRecords(mergeInfiniteData(getRecords(useDiscussionData(id).data))?.items)
  const numberOfComments =
    known?.countOfDiscussionRows ??
    route.params.product.numberOfComments ??
    discussions.reduce((sum, { rowsCount }) => sum + 1 + rowsCount, 0)
  const { open, dialog } = useNewDiscussion(id)
  const openAbove = useOpenAbove()

  const discussionRestriction = known?.discussionRestriction
  const subject = { id, name, thumbUrl, price, discussionRestriction }

  return (
    <ViewWithBackground>
      <TechQuestionsProductDetail
        product={{ ...product, numberOfComments }}
        productsData={known}
        techSpecs={known?.productTechSpecs}
        discussions={discussions}
        onReviewsPress={() =>
          navigation.navigate('RootProductDetailAddReview', { item: { id, name, thumbUrl: thumbUrl || undefined } })
        }
        onDiscussionsPress={open}
        onSearchInputPress={() =>
          navigation.navigate('TechQuestionsReviewsDiscussions', {
            productId: id,
            productName: name,
            thumbUrl,
            price,
            discussionRestriction,
          })
        }
        showAllTopics={() => openAbove('RootDiscussions', subject)}
        showComments={(threadId) => openAbove('RootDiscussionsThread', { product: subject, threadId })}
      >
        {!known && !!detail.error && (
          <PartFailure text="Hodnocení a diskuzi se nepodařilo načíst." onRetry={() => void detail.mutate()} />
        )}
      </TechQuestionsProductDetail>
      <NewDiscussion {...dialog} />
    </ViewWithBackground>
  )
}
