import { useEffect } from 'react'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import { trySending } from '@/api/trySending'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import type { FormParts } from '@/platform/network/http.types'
import { useIsLoggedIn, useNoteCustomer } from '@/state/session/authHooks'
import { readNow } from './reading/readNow'
import { useApi, useApiInScreen } from './reading/useApi'

/** The signed-in customer, for screens. */
export const useUserData = () => useApiInScreen(CACHED_API.USER, useIsLoggedIn())

/** The signed-in customer, for parts that are always there. */
export const useUserDataInContext = () => useApi(inBackground(CACHED_API.USER), useIsLoggedIn())

/** Who is signed in has to be known also where the session comes from the last run. */
export const useKnownCustomer = () => {
  const { data } = useUserDataInContext()
  const noteCustomer = useNoteCustomer()

  useEffect(() => {
    if (data) noteCustomer(data)
  }, [data, noteCustomer])
}

export const useChangeAvatar = () => {
  const { mutate } = useUserDataInContext()
  const findIds = async () => getRecords([(await readNow(CACHED_API.USER, true)).avatar])

  return async (form: FormParts): Promise<StatusResult> => {
    const result = await trySending(REQUEST_API.CHANGE_AVATAR(), POPUP.changeAvatar, {
      form,
      // Each picture has an address of its own, which tells nothing of what is on it.
      created: { findIds, among: 'avatar' },
    })
    if (result.status === PromiseStatus.SUCCESS) {
      await mutate()
    }
    return result
  }
}
