import type { SessionCookies } from '@/api/calls/headers'
import { getData, sendRequest } from '@/api/client'
import type { RequestApiDef } from '@/api/REQUEST_API'
import type { ShopResponse } from '@/api/RequestFailure'
import type { SliceBuilder } from './SliceBuilder'

/** Calls of the store do not stand in line with the others. The definition names the API version. */
export type MakeRequestSlice = {
  getResponse: <Answer, Body>(
    definition: RequestApiDef<Answer, Body>,
    ignoredErrorCodes?: readonly number[],
    /** The cookies of a session that has ended on this phone: the call speaks for that one. */
    formerCookies?: SessionCookies,
  ) => Promise<ShopResponse<Answer>>
  /** Gives nothing for an empty answer. */
  makeRequest: <Answer, Body>(
    definition: RequestApiDef<Answer, Body>,
    ignoredErrorCodes?: readonly number[],
  ) => Promise<Answer | undefined>
}

export const createMakeRequestStateSlice: SliceBuilder<MakeRequestSlice> = () => ({
  getResponse: sendRequest,
  makeRequest: async (definition, ignoredErrorCodes) => getData(await sendRequest(definition, ignoredErrorCodes)),
})
