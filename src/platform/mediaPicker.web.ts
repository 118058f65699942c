import type { MediaPicker } from './mediaPicker.types'
import { pickFromLibrary } from './pickFromLibrary'
import { playCall } from './testPhone.web'

export const mediaPicker: MediaPicker = {
  pick: (options) => playCall('mediaPicker.pick', options, () => pickFromLibrary(options)),
}
