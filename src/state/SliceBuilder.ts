import type { StateCreator } from 'zustand'
import type { AuthSlice } from './createAuthStateSlice'
import type { CartSlice } from './createCartStateSlice'
import type { CategorySlice } from './createCategoryStateSlice'
import type { DeliveriesSlice } from './createDeliveriesSlice'
import type { EnvironmentSlice } from './createEnvironmentStateSlice'
import type { HeurekaSlice } from './createHeurekaSlice'
import type { HydrationSlice } from './createHydrationStateSlice'
import type { LocationSlice } from './createLocationSlice'
import type { MakeRequestSlice } from './createMakeRequestStateSlice'
import type { MarketingCommunicationSlice } from './createMarketingCommunicationStateSlice'
import type { MarketingSlice } from './createMarketingSlice'
import type { NotificationSlice } from './createNotificationStateSlice'
import type { OptionalVersionSlice } from './createOptionalVersionStateSlice'
import type { OrderNoteSlice } from './createOrderNoteSlice'
import type { PayTypesSlice } from './createPayTypesSlice'
import type { SellingOptionsSlice } from './createSellingOptionsSlice'
import type { UserProductListSlice } from './createUserProductListStateSlice'
import type { WebConfigSlice } from './createWebConfigStateSlice'

export type StoreState = MakeRequestSlice &
  AuthSlice &
  EnvironmentSlice &
  HydrationSlice &
  OptionalVersionSlice &
  PayTypesSlice &
  HeurekaSlice &
  CategorySlice &
  SellingOptionsSlice &
  DeliveriesSlice &
  CartSlice &
  UserProductListSlice &
  MarketingCommunicationSlice &
  NotificationSlice &
  WebConfigSlice &
  LocationSlice &
  OrderNoteSlice &
  MarketingSlice

/** Gets the store's update function (changes a working copy in place), its read function and the store itself. */
export type SliceBuilder<Slice> = StateCreator<StoreState, [['zustand/immer', never]], [], Slice>
