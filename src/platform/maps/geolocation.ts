import * as Location from 'expo-location'
import type { Geolocation } from './geolocation.types'

const failAfter = (timeout: number) =>
  new Promise<never>((_resolve, reject) => {
    setTimeout(() => reject(new Error('Timeout')), timeout)
  })

const readFreshPosition = (timeout: number) =>
  Promise.race([Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High }), failAfter(timeout)])

export const geolocation: Geolocation = {
  requestPermission: async () => (await Location.requestForegroundPermissionsAsync()).granted,

  getPosition: async ({ timeout, maximumAge }) => {
    const known = await Location.getLastKnownPositionAsync({ maxAge: maximumAge })
    const { latitude, longitude } = (known ?? (await readFreshPosition(timeout))).coords
    return { latitude, longitude }
  },
}
