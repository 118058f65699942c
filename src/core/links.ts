import { links } from '@/platform/links/links'
import { SYSTEM } from './system'

export const openURL = async (url: string) => {
  if (await links.canOpenURL(url)) {
    await links.openURL(url)
  }
}

export const openNavigation = (latitude: number, longitude: number, label = 'Mapa') => {
  const url = SYSTEM.isIos
    ? `maps:0,0?q=${label}@${latitude},${longitude}`
    : `geo:0,0?q=${latitude},${longitude}(${label})`
  links.openURL(url).catch(() => {})
}
