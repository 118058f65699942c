import { create } from 'zustand'
import { immer } from 'zustand/middleware/immer'
import { connectSession } from '@/api/client'
import { createCategoryStateSlice } from '../catalogue/createCategoryStateSlice'
import { createMarketingCommunicationStateSlice } from '../customer/createMarketingCommunicationStateSlice'
import { createMarketingSlice } from '../customer/createMarketingSlice'
import { createNotificationStateSlice } from '../customer/createNotificationStateSlice'
import { createUserProductListStateSlice } from '../customer/createUserProductListStateSlice'
import { createWebConfigStateSlice } from '../customer/createWebConfigStateSlice'
import { createDeliveriesSlice } from '../delivery/createDeliveriesSlice'
import { createLocationSlice } from '../delivery/createLocationSlice'
import { createPayTypesSlice } from '../delivery/createPayTypesSlice'
import { createCartStateSlice } from '../order/createCartStateSlice'
import { createHeurekaSlice } from '../order/createHeurekaSlice'
import { createOrderNoteSlice } from '../order/createOrderNoteSlice'
import { createSellingOptionsSlice } from '../order/createSellingOptionsSlice'
import { createAuthStateSlice } from '../session/createAuthStateSlice'
import { createEnvironmentStateSlice } from '../session/createEnvironmentStateSlice'
import { createOptionalVersionStateSlice } from '../session/createOptionalVersionStateSlice'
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
