import { playCall } from '../testPhone/testPhone.web'
import type { Geolocation, Position } from './geolocation.types'

const askBrowser = (options: PositionOptions) =>
  new Promise<Position | null>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ code, PERMISSION_DENIED, message }) =>
        code === PERMISSION_DENIED ? resolve(null) : reject(new Error(message)),
      options,
    )
  })

export const geolocation: Geolocation = {
  // Browsers ask by themselves with the first reading.
  requestPermission: async () => (await navigator.permissions.query({ name: 'geolocation' })).state !== 'denied',

  getPosition: (options) =>
    playCall('geolocation.getPosition', options, () => askBrowser({ ...options, enableHighAccuracy: true })),
}
