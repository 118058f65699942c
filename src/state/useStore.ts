import { create } from 'zustand'
import { immer } from 'zustand/middleware/immer'
import { connectSession } from '@/api/client'
import { createAuthStateSlice } from './createAuthStateSlice'
import { createCartStateSlice } from './createCartStateSlice'
import { createCategoryStateSlice } from './createCategoryStateSlice'
import { createDeliveriesSlice } from './createDeliveriesSlice'
import { createEnvironmentStateSlice } from './createEnvironmentStateSlice'
import { createHeurekaSlice } from './createHeurekaSlice'
import { createHydrationStateSlice } from './createHydrationStateSlice'
import { createLocationSlice } from './createLocationSlice'
import { createMakeRequestStateSlice } from './createMakeRequestStateSlice'
import { createMarketingCommunicationStateSlice } from './createMarketingCommunicationStateSlice'
import { createMarketingSlice } from './createMarketingSlice'
import { createNotificationStateSlice } from './createNotificationStateSlice'
import { createOptionalVersionStateSlice } from './createOptionalVersionStateSlice'
import { createOrderNoteSlice } from './createOrderNoteSlice'
import { createPayTypesSlice } from './createPayTypesSlice'
import { createSellingOptionsSlice } from './createSellingOptionsSlice'
import { createUserProductListStateSlice } from './createUserProductListStateSlice'
import { createWebConfigStateSlice } from './createWebConfigStateSlice'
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
    ...createDeliveriesSlice(...tools),
    ...createCartStateSlice(...tools),
    ...createUserProductListStateSlice(...tools),
    ...createMarketingCommunicationStateSlice(...tools),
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
  getOptionalVersion: () => getState().optionalVersion,
  storeCookies: (cookies) => getState().auth.setCookies(cookies),
  signOutAutomatically: () => getState().auth.endSession(),
})

/** Settled once the store holds what the last run has left. */
export const storeRestoration = persistStore(useStore)
