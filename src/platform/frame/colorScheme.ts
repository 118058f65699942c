import { Appearance, useColorScheme } from 'react-native'

type DeviceColorScheme = 'light' | 'dark'

const asScheme = (scheme: unknown): DeviceColorScheme => (scheme === 'dark' ? 'dark' : 'light')

export const getDeviceColorScheme = () => asScheme(Appearance.getColorScheme())
export const useDeviceColorScheme = () => asScheme(useColorScheme())
