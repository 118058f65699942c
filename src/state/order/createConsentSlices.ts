import type { SliceBuilder } from '../store/SliceBuilder'

export type HeurekaSlice = {
  heureka: {
    /** The customer agrees to get the price comparison's satisfaction questionnaire after the order. */
    consent: boolean
    setConsent: (consent: boolean) => void
  }
}

export type MarketingSlice = {
  marketing: {
    /** A signed-out customer agrees to marketing material. */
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

export const createMarketingSlice: SliceBuilder<MarketingSlice> = (set) => ({
  marketing: {
    consent: false,
    setConsent: (consent) =>
      set((state) => {
        state.marketing.consent = consent
      }),
  },
})
