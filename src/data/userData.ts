import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { makeFormDataRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import type { FormParts } from '@/platform/network/http.types'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useApi, useApiInScreen } from './useApi'

/** The signed-in customer, for screens. */
export const useUserData = () => useApiInScreen(CACHED_API.USER, useIsLoggedIn())

/** The signed-in customer, for parts that are always there. */
export const useUserDataInContext = () => useApi(inBackground(CACHED_API.USER), useIsLoggedIn())

const upload = async (form: FormParts) => {
  // A refused upload gives nothing instead of failing.
  if (!(await makeFormDataRequest(REQUEST_API.CHANGE_AVATAR(), undefined, undefined, form))) {
    throw new Error(POPUP.changeAvatar)
  }
}

export const useChangeAvatar = () => {
  const { mutate } = useUserDataInContext()

  return async (form: FormParts): Promise<StatusResult> => {
    try {
      await upload(form)
    } catch (failure) {
      return { status: PromiseStatus.FAIL, error: getRequestErrorMessage(failure, POPUP.changeAvatar) }
    }
    await mutate()
    return { status: PromiseStatus.SUCCESS }
  }
}
