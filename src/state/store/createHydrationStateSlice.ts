import type { SliceBuilder } from './SliceBuilder'

export type HydrationSlice = {
  /** Restoration from storage has ended, successfully or not. */
  isHydrated: boolean
  /** Session cookies of the older storage layout were found and taken over. */
  isMigrated: boolean
}

export const createHydrationStateSlice: SliceBuilder<HydrationSlice> = () => ({
  isHydrated: false,
  isMigrated: false,
})
