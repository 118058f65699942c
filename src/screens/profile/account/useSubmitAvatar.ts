import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useChangeAvatar } from '@/data/userData'
import { mediaPicker } from '@/platform/media/mediaPicker'

const supportedAvatarFormats = ['image/jpg', 'image/jpeg', 'image/png']

/** Lets the customer pick a photo and makes it the profile picture. */
export const useSubmitAvatar = () => {
  const changeAvatar = useChangeAvatar()

  const submit = async () => {
    const photos = await mediaPicker.pick({ selectionLimit: 1, isPublic: true })
    if (!photos) {
      return
    }
    const [photo] = photos
    if (!photo?.type || !supportedAvatarFormats.includes(photo.type)) {
      Popup.show('Obrázek musí být ve formátu jpg, jpeg, png.')
      return
    }
    const { uri, fileName: name, type } = photo
    const result = await changeAvatar([{ name: 'file', value: { uri, name, type } }])
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
    }
  }

  // The message of a failed picker was never meant for a customer.
  const { run: submitMedia } = useSingleRun(() => submit().catch(() => Popup.show(POPUP.changeAvatar)))
  return { submitMedia }
}
