import { useThemeContext } from './ColorThemeProvider'
import { DARK_COLORS, LIGHT_COLORS, type ThemeName } from './colorTokens'

export const useTheme = () => useThemeContext().definedTheme

/** The colours of the theme in force, or of the named one for what stands on a ground that never changes. */
export const useColors = (theme?: ThemeName) => {
  const definedTheme = useTheme()
  return (theme ?? definedTheme) === 'DARK' ? DARK_COLORS : LIGHT_COLORS
}
