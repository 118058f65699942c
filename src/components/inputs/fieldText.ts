import { fonts, sizes } from '@/theme/tokens'

/**
 * The typed text of every field. The field around it shows the focus, so a browser must draw no ring here. A width of 0
 * alone does not prevent that.
 */
export const fieldText = {
  fontFamily: fonts.Regular,
  fontSize: sizes.font,
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const
