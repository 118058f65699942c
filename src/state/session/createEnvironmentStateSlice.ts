import { EnvType, environments } from '@/core/environments'
import type { SliceBuilder } from '../store/SliceBuilder'
import { clearSession, leaveOutsideServices } from './createAuthStateSlice'
import { clearEnvironmentData, refreshAuthData } from './session'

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
      const isLeaving = url !== environment.url
      if (isLeaving) {
        // Before the change, because afterwards screens already read from the new environment.
        clearEnvironmentData(environment.url)
      }
      set((state) => {
        if (isLeaving || auth.isLoggedIn) {
          clearSession(state)
        }
        state.environment.type = type
        state.environment.url = url
      })
      if (auth.isLoggedIn) {
        leaveOutsideServices()
        void refreshAuthData(url)
      }
    },
  },
})
