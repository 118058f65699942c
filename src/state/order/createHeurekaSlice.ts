import type { SliceBuilder } from '../store/SliceBuilder'

export type HeurekaSlice = {
  heureka: {
    /** The customer agrees to get the price comparison's satisfaction questionnaire after the order. */
    consent: boolean
    setConsent: (consent: boolean) => void
  }
}

export const createHeurekaSlice: SliceBuilder<HeurekaSlice> = (set) => ({
  heureka: {
    consent: true,
    setConsent: (consent) =>
      set((state) => {
        state.heureka.consent = consent
      }),
  },
})
