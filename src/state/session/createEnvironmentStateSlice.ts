import { EnvType, environments } from '@/core/environments'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'
import { forgetAllReads, keepOfPhone } from './forgetting'

export type EnvironmentSlice = {
  environment: {
    type: EnvType
    /** The API's root, without a version. */
    url: string
    /**
     * Ends the session, and at another address leaves nothing of the former shop, all in one update. Nobody waits for that
     * shop, which may be the reason for leaving it. A guest who stays at his address keeps his basket.
     */
    setEnvironment: (type: EnvType, url: string) => Promise<void>
  }
}

export const createEnvironmentStateSlice: SliceBuilder<EnvironmentSlice> = (set, get, store) => ({
  environment: {
    type: EnvType.PRODUCTION,
    url: environments.PRODUCTION,
    setEnvironment: async (type, url) => {
      const { environment, auth } = get()
      const isLeaving = url !== environment.url
      const move = (state: StoreState) => {
        if (isLeaving) {
          Object.assign(state, keepOfPhone(state, store.getInitialState()))
          state.auth.shouldResetOrderAddress = true
          // Whatever stands in the pages has come from the former shop.
          state.auth.personNumber += 1
          state.auth.customer = null
        }
        state.environment.type = type
        state.environment.url = url
      }
      if (isLeaving) {
        // Before the change, because afterwards screens already read from the new environment.
        forgetAllReads()
      }
      if (isLeaving || auth.isLoggedIn) {
        void auth.endSession(move)
      } else {
        set(move)
      }
    },
  },
})
