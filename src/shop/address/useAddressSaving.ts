import { useNavigation } from '@react-navigation/native'
import { useLeaving } from '@/components/page/useLeaving'
import { Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { type AddressResult, Status } from '@/data/AddressProvider'

/** A quicker answer would only make the button flicker. */
const SHORTEST_SAVING = 500

/** Sends what an address page holds and leaves the page. After a failure it stays, with all that was typed. */
export const useAddressSaving = (successText?: string) => {
  const navigation = useNavigation()
  const leave = useLeaving()

  return async (send: () => Promise<AddressResult>) => {
    // While the page slides away it can still be pressed.
    if (!navigation.isFocused()) {
      return true
    }
    const [result] = await Promise.all([send(), sleep(SHORTEST_SAVING)])
    if (result.status === Status.ERROR) {
      Popup.show(result.error)
      return false
    }
    if (successText) {
      Popup.show(successText)
    }
    leave()
    return true
  }
}
