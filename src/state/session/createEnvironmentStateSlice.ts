import { EnvType, environments } from '@/core/environments'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'
import { forgetAllReads } from './session'

export type EnvironmentSlice = {
  environment: {
    type: EnvType
    /** The API's root, without a version. */
    url: string
    /** Ends the session: no cookie of one server may reach another. */
    setEnvironment: (type: EnvType, url: string) => Promise<void>
  }
}

export const createEnvironmentStateSlice: SliceBuilder<EnvironmentSlice> = (set, get) => ({
  environment: {
    type: EnvType.PRODUCTION,
    url: environments.PRODUCTION,
    setEnvironment: async (type, url) => {
      const { environment, auth } = get()
      const move = (state: StoreState) => {
        state.environment.type = type
        state.environment.url = url
      }
      if (url === environment.url && !auth.isLoggedIn) {
        set(move)
        return
      }
      if (url !== environment.url) {
        // Before the change, because afterwards screens already read from the new environment.
        forgetAllReads()
      }
      void auth.endSession(move)
    },
  },
})
