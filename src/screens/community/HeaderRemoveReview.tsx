import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { useModal } from '@/components/notices/Modal'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { ConfirmAction } from '@/shop/header/ConfirmAction'

export const HeaderRemoveReview = ({ reviewId }: { reviewId: string }) => {
  const navigation = useNavigation()
  const dialog = useModal()
  const [variant, setVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)

  const { run: remove } = useSingleRun(async () => {
    setVariant(ButtonVariant.LOADING)
    const result = await trySending(REQUEST_API.REMOVE_REVIEW(reviewId), POPUP.removeReviewError)
    if (result.status === PromiseStatus.FAIL) {
      setVariant(ButtonVariant.NORMAL)
      Popup.show(result.error)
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
