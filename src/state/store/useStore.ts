import { create } from 'zustand'
import { immer } from 'zustand/middleware/immer'
import { abandonCalls, connectSession } from '@/api/calls/clientSession'
import { writeMemory } from '@/api/writeMemory'
import { POPUP, Popup } from '@/core/Popup'
import { createCategoryStateSlice } from '../catalogue/createCategoryStateSlice'
import { createNotificationStateSlice } from '../customer/createNotificationStateSlice'
import { createWebConfigStateSlice } from '../customer/createWebConfigStateSlice'
import { createDeliveriesSlice } from '../delivery/createDeliveriesSlice'
import { createLocationSlice } from '../delivery/createLocationSlice'
import { createPayTypesSlice } from '../delivery/createPayTypesSlice'
import { createCartStateSlice } from '../order/createCartStateSlice'
import { createHeurekaSlice, createMarketingSlice } from '../order/createConsentSlices'
import { createOrderNoteSlice } from '../order/createOrderNoteSlice'
import { createSellingOptionsSlice } from '../order/createSellingOptionsSlice'
import { createSentOrderSlice } from '../order/createSentOrderSlice'
import { createAuthStateSlice } from '../session/createAuthStateSlice'
import { createEnvironmentStateSlice } from '../session/createEnvironmentStateSlice'
import { createOptionalVersionStateSlice } from '../session/createOptionalVersionStateSlice'
import { getHolder } from '../session/holder'
import { createHydrationStateSlice } from './createHydrationStateSlice'
import { createMakeRequestStateSlice } from './createMakeRequestStateSlice'
import { persistStore } from './persistStore'
import type { StoreState } from './SliceBuilder'

/** The one store of the application. It begins to restore itself as soon as this module is loaded. */
export const useStore = create<StoreState>()(
  immer((...tools) => ({
    ...createMakeRequestStateSlice(...tools),
    ...createAuthStateSlice(...tools),
    ...createEnvironmentStateSlice(...tools),
    ...createHydrationStateSlice(...tools),
    ...createOptionalVersionStateSlice(...tools),
    ...createPayTypesSlice(...tools),
    ...createHeurekaSlice(...tools),
    ...createCategoryStateSlice(...tools),
    ...createSellingOptionsSlice(...tools),
    ...createSentOrderSlice(...tools),
    ...createDeliveriesSlice(...tools),
    ...createCartStateSlice(...tools),
    ...createNotificationStateSlice(...tools),
    ...createWebConfigStateSlice(...tools),
    ...createLocationSlice(...tools),
    ...createOrderNoteSlice(...tools),
    ...createMarketingSlice(...tools),
  })),
)

const { getState } = useStore

connectSession({
  getEnvironmentUrl: () => getState().environment.url,
  getCookies: () => getState().auth.cookies,
  getHolder: () => getHolder(getState()),
  getOptionalVersion: () => getState().optionalVersion,
  storeCookies: (cookies) => getState().auth.setCookies(cookies),
  isDoubtful: () => getState().auth.isDoubtful,
  trust: () =>
    useStore.setState(({ auth }) => {
      auth.isDoubtful = false
    }),
  signOutAutomatically: () => {
    const { cookies, isDoubtful, isLoggedIn, endSession } = getState().auth
    const ending = endSession((state) => {
      // If the shop had forgotten the customer, it has given these cookies to a new guest, whose basket may hold something
      // by now.
      state.auth.cookies = isDoubtful ? cookies : {}
    })
    if (isLoggedIn) {
      Popup.show(POPUP.autoLogoutMessage)
    }
    return ending
  },
})

useStore.subscribe(({ auth, environment }, before) => {
  if (environment.url !== before.environment.url) {
    abandonCalls()
  }
  if (auth.personNumber !== before.auth.personNumber) {
    writeMemory.forget()
  }
})

/** Settled once the store holds what the last run has left. */
export const storeRestoration = persistStore(useStore)
