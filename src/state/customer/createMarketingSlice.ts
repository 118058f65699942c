import type { SliceBuilder } from '../store/SliceBuilder'

export type MarketingSlice = {
  marketing: {
    /** A signed-out customer agrees to marketing material. */
    consent: boolean
    setConsent: (consent: boolean) => void
  }
}

export const createMarketingSlice: SliceBuilder<MarketingSlice> = (set) => ({
  marketing: {
    consent: false,
    setConsent: (consent) =>
      set((state) => {
        state.marketing.consent = consent
      }),
  },
})
