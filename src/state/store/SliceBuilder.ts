import type { StateCreator } from 'zustand'
import type { CategorySlice } from '../catalogue/createCategoryStateSlice'
import type { NotificationSlice } from '../customer/createNotificationStateSlice'
import type { WebConfigSlice } from '../customer/createWebConfigStateSlice'
import type { DeliveriesSlice } from '../delivery/createDeliveriesSlice'
import type { LocationSlice } from '../delivery/createLocationSlice'
import type { PayTypesSlice } from '../delivery/createPayTypesSlice'
import type { CartSlice } from '../order/createCartStateSlice'
import type { HeurekaSlice, MarketingSlice } from '../order/createConsentSlices'
import type { OrderNoteSlice } from '../order/createOrderNoteSlice'
import type { SellingOptionsSlice } from '../order/createSellingOptionsSlice'
import type { SentOrderSlice } from '../order/createSentOrderSlice'
import type { AuthSlice } from '../session/createAuthStateSlice'
import type { EnvironmentSlice } from '../session/createEnvironmentStateSlice'
import type { OptionalVersionSlice } from '../session/createOptionalVersionStateSlice'
import type { HydrationSlice } from './createHydrationStateSlice'
import type { MakeRequestSlice } from './createMakeRequestStateSlice'

export type StoreState = MakeRequestSlice &
  AuthSlice &
  EnvironmentSlice &
  HydrationSlice &
  OptionalVersionSlice &
  PayTypesSlice &
  HeurekaSlice &
  CategorySlice &
  SellingOptionsSlice &
  SentOrderSlice &
  DeliveriesSlice &
  CartSlice &
  NotificationSlice &
  WebConfigSlice &
  LocationSlice &
  OrderNoteSlice &
  MarketingSlice

/** Gets the store's update function (changes a working copy in place), its read function and the store itself. */
export type SliceBuilder<Slice> = StateCreator<StoreState, [['zustand/immer', never]], [], Slice>
