export type MediaAsset = { uri: string; fileName: string; type?: string; id: string }
export type MediaPickerOptions = {
  selectionLimit: number
  withVideos?: boolean
  /** Everybody will see the photo. If it cannot be drawn anew, the picker fails: it would tell where it was taken. */
  isPublic?: boolean
}

export type MediaPicker = {
  /** The chosen assets, or null when the customer cancelled. */
  pick(options: MediaPickerOptions): Promise<MediaAsset[] | null>
}
