import { useEffect } from 'react'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import { trySending } from '@/api/trySending'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import type { FormParts } from '@/platform/network/http.types'
import { useIsLoggedIn, useNoteCustomer } from '@/state/session/authHooks'
import { readFromShop } from './reading/readFromShop'
import { useApi, useApiInScreen } from './reading/useApi'

/** The signed-in customer, for screens. */
export const useUserData = () => useApiInScreen(CACHED_API.USER, useIsLoggedIn())

/** The signed-in customer, for parts that are on every page. */
export const useUserDataInContext = () => useApi(inBackground(CACHED_API.USER), useIsLoggedIn())

/** Notes who is signed in. After a start with the session of the last run, only his record tells. */
export const useKnownCustomer = () => {
  const { data } = useUserDataInContext()
  const noteCustomer = useNoteCustomer()

  useEffect(() => {
    if (data) noteCustomer(data)
  }, [data, noteCustomer])
}

export const useChangeAvatar = () => {
  const { mutate } = useUserDataInContext()
  const findIds = async () => getRecords([(await readFromShop(CACHED_API.USER, true)).avatar])

  return async (form: FormParts): Promise<StatusResult> => {
    const result = await trySending(REQUEST_API.CHANGE_AVATAR(), POPUP.changeAvatar, {
      form,
      // The record holds only the picture's address, which does not tell what is on it.
      created: { findIds, lookalikes: 'avatar' },
    })
    if (result.status === PromiseStatus.SUCCESS) {
      await mutate()
    }
    return result
  }
}
