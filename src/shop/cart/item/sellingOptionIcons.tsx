import type { ComponentType } from 'react'
import {
  IconAntiTheft,
  IconCoins,
  IconFoil,
  IconGift,
  type IconProps,
  IconStart,
  IconSticker,
  IconWarranty,
} from '@/components/icons/icons'

const ICONS = new Map<string, ComponentType<IconProps>>([
  ['BUY_MODE', IconCoins],
  ['DAMAGE_THEFT', IconAntiTheft],
  ['EXTENDED_WARRANTY', IconWarranty],
  ['PLASTIC_OR_GLASS_STICKING', IconFoil],
  ['POWER_ON_AND_BASIC_DEVICE_CONFIGURATION', IconStart],
  ['PERSONALIZED_STYLE', IconSticker],
])

export const getSellingOptionIcon = (type: string) => ICONS.get(type) ?? IconGift
