import type { ComponentType } from 'react'
import {
  IconComment,
  IconCompass,
  IconFire,
  IconFlask,
  IconGamePad,
  IconGrafika,
  IconInsta,
  IconKey,
  IconLaptop,
  IconLightBulb,
  IconLightning,
  IconList,
  IconMobile,
  type IconProps,
  IconRyxCategory,
} from '@/components/icons/icons'
import type { ColorTable, ColorToken } from '@/theme/colorTokens'

export type MagazineTopic = { name: string; Icon: ComponentType<IconProps>; color?: ColorToken; size?: number }

/** The magazine's topics. The shop names them in its menu, and their icons are found by the name. */
export const CategoryData: MagazineTopic[] = [
  { name: 'Mobily a tablety', Icon: IconMobile },
  { name: 'Notebooky a PC', Icon: IconLaptop },
  { name: 'Hardware', Icon: IconGrafika },
  { name: 'Foto, audio, video', Icon: IconInsta },
  { name: 'Herní zóna', Icon: IconGamePad },
  { name: 'Smart', Icon: IconLightBulb },
  { name: 'RYX.Lab', Icon: IconFlask },
  { name: 'Nákupní rádce', Icon: IconCompass, color: 'text-octonory' },
]

/** The kinds of articles in each topic. */
export const SubCategoryData: MagazineTopic[] = [
  { name: 'Všechny články', Icon: IconList },
  { name: 'Novinky', Icon: IconLightning },
  { name: 'Produktové tipy', Icon: IconFire },
  { name: 'Recenze', Icon: IconComment, size: 32 },
  { name: 'Návody', Icon: IconKey },
]

const drawIconFrom = (topics: MagazineTopic[]) => (title: string, table: ColorTable) => {
  const Icon = topics.find(({ name }) => name === title)?.Icon ?? IconRyxCategory
  return <Icon size={28} color={table['icon-tertiary']} />
}

export const getRedMenuPlimIcon = drawIconFrom(CategoryData)
export const getRedMenuPlimSubCategoryIcon = drawIconFrom(SubCategoryData)
