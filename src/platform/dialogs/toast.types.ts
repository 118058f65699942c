export type ToastDuration = 'LONG' | 'SHORT'
export type Toast = { show(text: string, duration: ToastDuration): void }
