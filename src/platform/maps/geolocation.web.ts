import { playCall } from '../testPhone/testPhone.web'
import type { Geolocation, Position } from './geolocation.types'

const askBrowser = (options: PositionOptions) =>
  new Promise<Position>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ message }) => reject(new Error(message)),
      options,
    )
  })

export const geolocation: Geolocation = {
  // Browsers ask by themselves with the first reading, and a refusal fails that.
  requestPermission: async () => (await navigator.permissions.query({ name: 'geolocation' })).state !== 'denied',

  getPosition: async (options) => {
    const position = await playCall('geolocation.getPosition', options, () =>
      askBrowser({ ...options, enableHighAccuracy: true }),
    )
    if (!position) throw new Error('The position was refused')
    return position
  },
}
