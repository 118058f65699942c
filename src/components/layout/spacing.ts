import { sizes } from '@/theme/tokens'

/** Points; `true` for one base; "1.5x" for a multiple of it; a list for the sides as in CSS. */
export type SpacingValue = number | boolean | string | number[]
type Sides = { top: number; right: number; bottom: number; left: number }

const MULTIPLE = /(\d*(?:\.\d{1,2})?)x/

export const getSpacings = (value: SpacingValue | undefined, base = 0): number | Sides | undefined => {
  if (typeof value === 'boolean') {
    return base
  }
  if (typeof value === 'number') {
    return value
  }
  if (typeof value === 'string') {
    const multiple = MULTIPLE.exec(value)?.[1]
    return multiple ? Number(multiple) * (base > 0 ? base : 1) : base
  }
  if (value) {
    const [first, second, third, fourth] = value
    const all = value.length === 1
    const pairs = value.length === 2
    return {
      top: first || base,
      right: (all ? first : second) || base,
      bottom: (all || pairs ? first : third) || base,
      left: (all ? first : pairs ? second : fourth) || base,
    }
  }
  return undefined
}

type Side = 'Top' | 'Right' | 'Bottom' | 'Left'
type Kind = 'margin' | 'padding'
type SpacingProps<K extends Kind> = { [name in K | `${K}${Side | 'Vertical' | 'Horizontal'}`]?: SpacingValue }

const getSides = <K extends Kind>(kind: K, props: SpacingProps<K>, base: number) => {
  const style: { [side in `${K}${Side}`]?: number } = {}
  const read = (name: keyof SpacingProps<K>): SpacingValue | undefined => props[name]
  const set = (value: SpacingValue | undefined, ...sides: Side[]) => {
    const points = value ? getSpacings(value, base) : undefined
    if (typeof points === 'number') {
      for (const side of sides) {
        style[`${kind}${side}`] = points
      }
    }
  }

  const everySide = read(kind) === false ? undefined : getSpacings(read(kind), base)
  if (everySide !== undefined) {
    const { top, right, bottom, left } =
      typeof everySide === 'number'
        ? { top: everySide, right: everySide, bottom: everySide, left: everySide }
        : everySide
    Object.assign(style, {
      [`${kind}Top`]: top,
      [`${kind}Right`]: right,
      [`${kind}Bottom`]: bottom,
      [`${kind}Left`]: left,
    })
  }
  set(read(`${kind}Top`), 'Top')
  set(read(`${kind}Bottom`), 'Bottom')
  set(read(`${kind}Left`), 'Left')
  set(read(`${kind}Right`), 'Right')
  set(read(`${kind}Vertical`), 'Top', 'Bottom')
  set(read(`${kind}Horizontal`), 'Right', 'Left')
  return style
}

export type MarginProps = SpacingProps<'margin'>
export type PaddingProps = SpacingProps<'padding'>

export const getMargins = ({ defaultValue = 0, ...props }: MarginProps & { defaultValue?: number }) =>
  getSides('margin', props, defaultValue)

export const getPaddings = ({ defaultValue = 0, ...props }: PaddingProps & { defaultValue?: number }) =>
  getSides('padding', props, defaultValue)

export type TemplatePadding = boolean | { horizontal?: number; top?: number; bottom?: number }

const standard = sizes.screenHorizontalPadding

export const handlePaddingObject = ({
  horizontal = standard,
  top = standard,
  bottom = standard,
}: Exclude<TemplatePadding, boolean>) => ({
  paddingHorizontal: horizontal,
  paddingTop: top,
  paddingBottom: bottom,
})

export const handlePadding = (padding?: TemplatePadding) =>
  padding ? handlePaddingObject(padding === true ? {} : padding) : undefined
