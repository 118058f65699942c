import { links } from '@/platform/links/links'
import { SYSTEM } from './system'

/** Opens nothing when the address cannot be read: many come from texts that somebody has written by hand. */
export const openURL = async (url: string) => {
  try {
    if (await links.canOpenURL(url)) {
      await links.openURL(url)
    }
  } catch {
    // The system says no more than that it did not work.
  }
}

export const openNavigation = (latitude: number, longitude: number, label = 'Mapa') => {
  // iOS opens no address that holds a blank or an accent, and on Android "&" and "#" would end the name.
  const name = encodeURIComponent(label)
  const url = SYSTEM.isIos
    ? `maps:0,0?q=${name}@${latitude},${longitude}`
    : `geo:0,0?q=${latitude},${longitude}(${name})`
  links.openURL(url).catch(() => {})
}
