import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import * as colorScheme from '@/platform/frame/colorScheme'
import { ColorThemeProvider, useThemeContext } from './ColorThemeProvider'
import { useColors } from './useColors'

let context: ReturnType<typeof useThemeContext>

const Probe = () => {
  context = useThemeContext()
  return <Text>{`${context.possibleTheme} ${context.definedTheme} ${useColors()['background-primary']}`}</Text>
}

const start = () =>
  render(
    <ColorThemeProvider useStorage defaultTheme="LIGHT">
      <Probe />
    </ColorThemeProvider>,
  )

beforeEach(() => {
  jest.spyOn(colorScheme, 'useDeviceColorScheme').mockReturnValue('dark')
  jest.spyOn(console, 'error').mockImplementation(() => {})
})

it.each([
  { stored: null, shown: 'LIGHT LIGHT #ffffff' },
  { stored: 'DARK', shown: 'DARK DARK #222222' },
  { stored: 'DEVICE', shown: 'null DARK #222222' },
  { stored: 'dark', shown: 'LIGHT LIGHT #ffffff' },
])('a device in dark mode that has stored $stored starts as $shown', async ({ stored, shown }) => {
  await AsyncStorage.clear()
  if (stored) {
    await AsyncStorage.setItem('user_color_scheme', stored)
  }
  await start()
  expect(await screen.findByText(shown)).toBeOnTheScreen()
})

it('remembers the choice', async () => {
  await start()
  await act(async () => context.setTheme('DARK'))
  expect(screen.getByText('DARK DARK #222222')).toBeOnTheScreen()
  expect(await AsyncStorage.getItem('user_color_scheme')).toBe('DARK')

  await act(async () => context.setTheme(null))
  expect(await AsyncStorage.getItem('user_color_scheme')).toBe('DEVICE')
})
