import * as Application from 'expo-application'
import { Linking } from 'react-native'
import { playedSystem } from '../system/playedSystem'
import { BUILD_SETTINGS } from '../system/settings'
import { isOpenableUrl } from './isOpenableUrl'
import type { Links } from './links.types'

const getStorePage = () =>
  playedSystem === 'ios'
    ? `itms-apps://apps.apple.com/app/id${BUILD_SETTINGS.appStoreId}`
    : `market://details?id=${Application.applicationId}`

export const links: Links = {
  canOpenURL: async (url) => isOpenableUrl(url) && Linking.canOpenURL(url),
  openURL: async (url) => {
    if (!isOpenableUrl(url)) throw new Error('This kind of address is not opened')
    await Linking.openURL(url)
  },
  openSettings: () => Linking.openSettings(),
  openStorePage: async () => {
    await Linking.openURL(getStorePage())
  },
}
