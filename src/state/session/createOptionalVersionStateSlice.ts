import type { SliceBuilder } from '../store/SliceBuilder'

export type OptionalVersionSlice = {
  /** Staff's text in place of the application's version in the request headers. */
  optionalVersion: string | null
  setOptionalVersion: (version: string | null) => void
}

export const createOptionalVersionStateSlice: SliceBuilder<OptionalVersionSlice> = (set) => ({
  optionalVersion: null,
  setOptionalVersion: (version) =>
    set((state) => {
      state.optionalVersion = version
    }),
})
