export type MediaAsset = { uri: string; fileName: string; type?: string; id: string }
export type MediaPickerOptions = {
  selectionLimit: number
  withVideos?: boolean
  /** Everybody will see it. A photo that cannot be drawn anew would tell where it was taken, so the picker fails. */
  isPublic?: boolean
}

export type MediaPicker = {
  /** The chosen assets, or null when the customer cancelled. */
  pick(options: MediaPickerOptions): Promise<MediaAsset[] | null>
}
