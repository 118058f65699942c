import { DarkTheme, DefaultTheme } from '@react-navigation/native'
import { useColors, useTheme } from '@/theme/useColors'

/** Behind a page, where a phone has no buttons below the screen, its own colour goes on. */
export const useNavigationTheme = () => {
  const theme = useTheme() === 'DARK' ? DarkTheme : DefaultTheme
  return { ...theme, colors: { ...theme.colors, background: useColors()['background-primary'] } }
}
