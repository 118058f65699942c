import type { ComponentType } from 'react'
import {
  IconCameraCategory,
  IconCpuCategory,
  IconFlaskCategory,
  IconGamepadCategory,
  IconKeyboardCategory,
  IconLaptopCategory,
  IconLightBulbCategory,
  IconMobileCategory,
  type IconProps,
  IconRyxCategory,
  IconTvCategory,
} from '@/components/icons/icons'
import type { ImageWithLoaderSource } from '@/components/pictures/ImageWithLoader'
import { IconDefaultCategory } from '@/components/pictures/images'
import { CATEGORY_SALES_TITLE_NAME } from './salesCategory'

/** The shop's top categories. The server names them only by their texts. */
const CATEGORY_NAME = {
  PC: 'Počítače a notebooky',
  MOBILE: 'Mobily a navigace',
  COMPONENTS: 'Komponenty',
  ACCESSORIES: 'Příslušenství',
  SMART: 'SMART',
  TV: 'TV a elektronika',
  CAMERA: 'Foto / Video',
  GAMEPAD: 'Gaming',
  LAB: 'RYX.Lab',
  RYX: CATEGORY_SALES_TITLE_NAME,
} as const

const ICONS = new Map<string, ComponentType<IconProps>>([
  [CATEGORY_NAME.PC, IconLaptopCategory],
  [CATEGORY_NAME.MOBILE, IconMobileCategory],
  [CATEGORY_NAME.COMPONENTS, IconCpuCategory],
  [CATEGORY_NAME.ACCESSORIES, IconKeyboardCategory],
  [CATEGORY_NAME.SMART, IconLightBulbCategory],
  [CATEGORY_NAME.TV, IconTvCategory],
  [CATEGORY_NAME.CAMERA, IconCameraCategory],
  [CATEGORY_NAME.GAMEPAD, IconGamepadCategory],
  [CATEGORY_NAME.LAB, IconFlaskCategory],
  [CATEGORY_NAME.RYX, IconRyxCategory],
])

export const getCategorySVGIcon = (name: string) => ICONS.get(name)

type PicturedCategory = { name: string; imgUrl?: string }

export const getImageSource = ({ name, imgUrl }: PicturedCategory): ImageWithLoaderSource => {
  if (name === CATEGORY_SALES_TITLE_NAME) {
    return require('../../../assets/img/ryxLogoCategory.png')
  }
  return imgUrl ? { uri: imgUrl } : IconDefaultCategory
}
