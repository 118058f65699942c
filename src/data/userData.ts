import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import { trySending } from '@/api/trySending'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import type { FormParts } from '@/platform/network/http.types'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useApi, useApiInScreen } from './reading/useApi'

/** The signed-in customer, for screens. */
export const useUserData = () => useApiInScreen(CACHED_API.USER, useIsLoggedIn())

/** The signed-in customer, for parts that are always there. */
export const useUserDataInContext = () => useApi(inBackground(CACHED_API.USER), useIsLoggedIn())

export const useChangeAvatar = () => {
  const { data, mutate } = useUserDataInContext()
  const isChanged = async () => {
    const customer = await mutate()
    return !!data && !!customer && customer.avatar !== data.avatar
  }

  return async (form: FormParts): Promise<StatusResult> => {
    const result = await trySending(REQUEST_API.CHANGE_AVATAR(), POPUP.changeAvatar, { form, isCreated: isChanged })
    if (result.status === PromiseStatus.SUCCESS) {
      await mutate()
    }
    return result
  }
}
