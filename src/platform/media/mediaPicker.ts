import type { MediaPicker } from './mediaPicker.types'
import { pickFromLibrary } from './pickFromLibrary'

export const mediaPicker: MediaPicker = { pick: pickFromLibrary }
