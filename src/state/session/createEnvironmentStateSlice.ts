import { EnvType, environments } from '@/core/environments'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'
import { forgetAllReads, keepForNextShop } from './forgetting'

export type EnvironmentSlice = {
  environment: {
    type: EnvType
    /** The API's root, without a version. */
    url: string
    /**
     * Ends the session. Another address also means another shop: nothing of the former one stays, all in one update. Nobody
     * waits for the former shop's answer, as it may be down. At the same address, a guest keeps his basket.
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
          Object.assign(state, keepForNextShop(state, store.getInitialState()))
          state.auth.shouldResetOrderAddress = true
          // Raised, so that the pages give up what was typed: it belongs to the former shop.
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
