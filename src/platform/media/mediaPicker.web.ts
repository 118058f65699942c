import { playCall } from '../testPhone/testPhone.web'
import type { MediaPicker } from './mediaPicker.types'
import { pickFromLibrary } from './pickFromLibrary'

export const mediaPicker: MediaPicker = {
  pick: (options) => playCall('mediaPicker.pick', options, () => pickFromLibrary(options)),
}
