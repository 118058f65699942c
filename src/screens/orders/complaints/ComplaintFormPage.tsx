import { useState } from 'react'
import { ButtonVariant } from '@/components/buttons/Button'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useAddressState } from '@/data/AddressProvider'
import type { ScreenProps } from '@/navigation/routes'
import type { MediaAsset } from '@/platform/media/mediaPicker.types'
import { ComplaintForm } from './ComplaintForm'
import { useCreateComplaint } from './complaints'
import { createComplaintForm, RESOLUTIONS } from './createComplaintForm'
import { COMPLAINT_FILED } from './FinishedComplaintPage'

export const ComplaintFormPage = ({ navigation, route: { params: purchase } }: ScreenProps<'ComplaintForm'>) => {
  const [description, setDescription] = useState('')
  const [resolution, setResolution] = useState('0')
  const [isResolutionFocused, setIsResolutionFocused] = useState(false)
  const [attachments, setAttachments] = useState<MediaAsset[]>([])
  const [isErrorVisible, setIsErrorVisible] = useState(false)
  const [isFiled, setIsFiled] = useState(false)
  const addressId = useAddressState().activeOrderAddress?.id
  const createComplaint = useCreateComplaint(purchase.product.id)

  const { run: send, isRunning } = useSingleRun(async () => {
    const form = createComplaintForm({ purchase, addressId, description, resolution, attachments })
    const { status } = await createComplaint(form)
    if (status === PromiseStatus.FAIL) {
      Popup.show(POPUP.createComplaintError)
      return
    }
    setIsFiled(true)
    if (navigation.isFocused()) {
      navigation.navigate('FinishedComplaint')
    } else {
      // A video takes minutes, and nobody has to wait for it on this page.
      Popup.show(COMPLAINT_FILED)
    }
  })

  const submitForm = () => {
    if (description === '') {
      setIsErrorVisible(true)
    } else {
      void send()
    }
  }

  return (
    <ComplaintForm
      data={purchase}
      description={description}
      setDescription={setDescription}
      label="Požadovaný způsob vyřízení *"
      items={RESOLUTIONS}
      value={resolution}
      onValueChange={setResolution}
      focused={isResolutionFocused}
      onFocused={() => setIsResolutionFocused(true)}
      images={attachments}
      setImages={setAttachments}
      errorVisible={isErrorVisible}
      variant={isRunning ? ButtonVariant.LOADING : isFiled ? ButtonVariant.SUCCESS : ButtonVariant.NORMAL}
      submitForm={submitForm}
    />
  )
}
