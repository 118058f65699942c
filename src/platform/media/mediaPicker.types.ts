export type MediaAsset = { uri: string; fileName: string; type?: string; id: string }
export type MediaPickerOptions = { selectionLimit: number; withVideos?: boolean }

export type MediaPicker = {
  /** The chosen assets, or null when the customer cancelled. */
  pick(options: MediaPickerOptions): Promise<MediaAsset[] | null>
}
