import { useNavigation } from '@react-navigation/native'
import { failsAs } from '@/api/askShop'
import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import { trySending } from '@/api/trySending'
import { useButtonRun } from '@/components/buttons/useButtonRun'
import { waitBeforeSuccessCallback } from '@/components/forms/submitting'
import { useModal } from '@/components/notices/Modal'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { readFromShop } from '@/data/reading/readFromShop'
import { ConfirmAction } from '@/shop/header/ConfirmAction'
import { rereadReviews } from './reviews/rereadReviews'

export const HeaderRemoveReview = ({ reviewId }: { reviewId: string }) => {
  const navigation = useNavigation()
  const dialog = useModal()

  const { run: remove, variant } = useButtonRun(async (showSuccess) => {
    const result = await trySending(REQUEST_API.REMOVE_REVIEW(reviewId), POPUP.removeReviewError, {
      isDone: () => failsAs('missing', readFromShop(CACHED_API.REVIEW_DETAIL, true, reviewId)),
    })
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    showSuccess()
    await rereadReviews()
    // A customer who has opened another page meanwhile stays there.
    if (navigation.isFocused()) navigation.navigate('Reviews')
    await waitBeforeSuccessCallback()
    dialog.close()
  })

  return (
    <ConfirmAction
      dialog={dialog}
      title="Smazat recenzi"
      question="Opravdu chcete smazat Vaši recenzi?"
      confirmText="Smazat"
      variant={variant}
      onConfirm={remove}
    />
  )
}
