export type ToastDuration = 'LONG' | 'SHORT'
export type Toast = {
  show(text: string, duration: ToastDuration): void
  /** Drops what waits and, where that can be done, what is shown. */
  drop(): void
}
