export type ShareContent = { title?: string; message?: string; url?: string }

export type ShareSheet = {
  /** Resolves when the sheet closes, shared or not. */
  share(content: ShareContent): Promise<void>
}
