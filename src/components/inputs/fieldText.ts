import { fonts, sizes } from '@/theme/tokens'

/** The typed text of every field. Its focus shows at the field around it, so a browser draws no ring of its own: a width of 0 alone does not stop it. */
export const fieldText = {
  fontFamily: fonts.Regular,
  fontSize: sizes.font,
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const
