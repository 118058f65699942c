import { DarkTheme, DefaultTheme } from '@react-navigation/native'
import { useColors, useTheme } from '@/theme/useColors'

/** On phones without buttons below the screen, this background shows under a page, so it has the page's colour. */
export const useNavigationTheme = () => {
  const theme = useTheme() === 'DARK' ? DarkTheme : DefaultTheme
  return { ...theme, colors: { ...theme.colors, background: useColors()['background-primary'] } }
}
