import { useStore } from '../store/useStore'

export const useHeurekaConsent = () => useStore((state) => state.heureka.consent)
export const useSetHeurekaConsent = () => useStore((state) => state.heureka.setConsent)
export const useMarketingConsent = () => useStore((state) => state.marketing.consent)
export const useSetMarketingConsent = () => useStore((state) => state.marketing.setConsent)
