import { type SetStateAction, useState } from 'react'
import { useController } from 'react-hook-form'
import { ButtonVariant } from '@/components/buttons/Button'
import { useKeptForm } from '@/components/forms/drafts'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useAddressState } from '@/data/AddressProvider'
import type { ScreenProps } from '@/navigation/routes'
import type { MediaAsset } from '@/platform/media/mediaPicker.types'
import { ComplaintForm } from './ComplaintForm'
import { createComplaint, getComplaintSubject } from './complaints'
import { createComplaintForm, RESOLUTIONS } from './createComplaintForm'
import { COMPLAINT_FILED } from './FinishedComplaintPage'

const EMPTY = { description: '', resolution: '0', attachments: [] as MediaAsset[] }

/**
 * The id of the chosen address, if the shop knows it. An address that was never saved has an id that the phone has made
 * up.
 */
const useKnownAddressId = () => {
  const { activeOrderAddress, billingAddress, deliveryAddress = [] } = useAddressState()
  return [billingAddress, ...deliveryAddress].find((known) => known?.id && known.id === activeOrderAddress?.id)?.id
}

export const ComplaintFormPage = ({ navigation, route: { params: purchase } }: ScreenProps<'ComplaintForm'>) => {
  const [isResolutionFocused, setIsResolutionFocused] = useState(false)
  const [isErrorVisible, setIsErrorVisible] = useState(false)
  const [isFiled, setIsFiled] = useState(false)
  const addressId = useKnownAddressId()

  const send = async (complaint: typeof EMPTY) => {
    const result = await createComplaint(purchase, createComplaintForm({ purchase, addressId, ...complaint }))
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    setIsFiled(true)
    if (navigation.isFocused()) {
      navigation.navigate('FinishedComplaint')
    } else {
      // Sending a video takes minutes, and the customer may be on another page by now.
      Popup.show(COMPLAINT_FILED)
    }
  }

  const { form, submit, isRunning } = useKeptForm(getComplaintSubject(purchase), {
    start: { empty: EMPTY },
    resolver: undefined,
    onSubmit: send,
  })
  const description = useController({ control: form.control, name: 'description' }).field
  const resolution = useController({ control: form.control, name: 'resolution' }).field
  const attachments = useController({ control: form.control, name: 'attachments' }).field

  const setAttachments = (change: SetStateAction<MediaAsset[]>) =>
    attachments.onChange(typeof change === 'function' ? change(form.getValues('attachments')) : change)

  const submitForm = () => {
    if (description.value === '') {
      setIsErrorVisible(true)
    } else {
      void submit()
    }
  }

  return (
    <ComplaintForm
      data={purchase}
      description={description.value}
      setDescription={description.onChange}
      label="Požadovaný způsob vyřízení *"
      items={RESOLUTIONS}
      value={resolution.value}
      onValueChange={resolution.onChange}
      focused={isResolutionFocused}
      onFocused={() => setIsResolutionFocused(true)}
      images={attachments.value}
      setImages={setAttachments}
      errorVisible={isErrorVisible}
      variant={isRunning ? ButtonVariant.LOADING : isFiled ? ButtonVariant.SUCCESS : ButtonVariant.NORMAL}
      submitForm={submitForm}
    />
  )
}
