export type Analytics = {
  logEvent(name: string, params?: object): Promise<void>
}
