import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { useModal } from '@/components/notices/Modal'
import { POPUP, Popup } from '@/core/Popup'
import { useSingleRun } from '@/core/useSingleRun'
import { ConfirmAction } from '@/shop/header/ConfirmAction'

/** Nothing when the review is gone, else why it is not. */
const removeReview = async (reviewId: string) => {
  try {
    await makeRequest(REQUEST_API.REMOVE_REVIEW(reviewId))
  } catch (failure) {
    return getRequestErrorMessage(failure, POPUP.removeReviewError)
  }
  return null
}

export const HeaderRemoveReview = ({ reviewId }: { reviewId: string }) => {
  const navigation = useNavigation()
  const dialog = useModal()
  const [variant, setVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)

  const { run: remove } = useSingleRun(async () => {
    setVariant(ButtonVariant.LOADING)
    const problem = await removeReview(reviewId)
    if (problem !== null) {
      setVariant(ButtonVariant.NORMAL)
      Popup.show(problem)
      return
    }
    setVariant(ButtonVariant.SUCCESS)
    await reread(CACHED_API.REVIEWS)
    navigation.navigate('Reviews')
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
