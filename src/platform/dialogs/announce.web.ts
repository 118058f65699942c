// A browser reads by itself what appears with the role "alert", and what changes in a live region.
export const announce = (_text: string) => {}

const LIVE = { 'aria-live': 'polite' } as const
export const useLiveText = (_text: string) => LIVE
