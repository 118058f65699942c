import { type PropsWithChildren, useEffect, useState } from 'react'
import { createCtx } from '@/core/createCtx'
import { log } from '@/core/log'
import { getDeviceColorScheme, useDeviceColorScheme } from '@/platform/frame/colorScheme'
import { showThemeAround } from '@/platform/frame/showThemeAround'
import { storage } from '@/platform/storage/storage'
import { colorThemes, type ThemeName } from './colorTokens'

/** Null follows the device. */
export type ChosenTheme = ThemeName | null

export type ColorThemeContextValue = {
  definedTheme: ThemeName
  possibleTheme: ChosenTheme
  setTheme: (theme: ChosenTheme) => void
}

export const THEME_STORAGE_KEY = 'user_color_scheme'
export const THEME_DEVICE_DEFAULT = 'DEVICE'

const [useThemeContext, ThemeContextProvider] = createCtx<ColorThemeContextValue>()

export { useThemeContext }

export const getColorScheme = (deviceScheme?: string | null): ThemeName =>
  (deviceScheme ?? getDeviceColorScheme()) === 'dark' ? 'DARK' : 'LIGHT'

export const setThemeFromStorage = (stored: string, setChosenTheme: (theme: ChosenTheme) => void) => {
  const theme = colorThemes.find((name) => name === stored)
  if (theme) {
    setChosenTheme(theme)
  } else if (stored === THEME_DEVICE_DEFAULT) {
    setChosenTheme(null)
  } else {
    void log.error(
      `Failed to parse theme from string ${stored} for themes ${JSON.stringify(colorThemes)} or this device default theme ${THEME_DEVICE_DEFAULT}`,
    )
  }
}

type ColorThemeProviderProps = PropsWithChildren<{ defaultTheme?: ThemeName; useStorage?: boolean }>

export const ColorThemeProvider = ({ children, defaultTheme, useStorage = false }: ColorThemeProviderProps) => {
  const [possibleTheme, setPossibleTheme] = useState<ChosenTheme>(defaultTheme ?? null)
  const deviceScheme = useDeviceColorScheme()

  useEffect(() => {
    if (useStorage) {
      storage.getItem(THEME_STORAGE_KEY).then(
        (stored) => stored && setThemeFromStorage(stored, setPossibleTheme),
        () => {},
      )
    }
  }, [useStorage])

  const setTheme = (theme: ChosenTheme) => {
    setPossibleTheme(theme)
    if (useStorage) {
      showThemeAround(theme ?? getColorScheme(deviceScheme))
      storage.setItem(THEME_STORAGE_KEY, theme ?? THEME_DEVICE_DEFAULT).catch(() => {})
    }
  }

  return (
    <ThemeContextProvider
      value={{ definedTheme: possibleTheme ?? getColorScheme(deviceScheme), possibleTheme, setTheme }}
    >
      {children}
    </ThemeContextProvider>
  )
}
