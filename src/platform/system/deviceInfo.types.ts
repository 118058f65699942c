export type DeviceInfo = {
  os: string
  systemVersion: string
  model: string
  appVersion: string
  buildNumber: string
  screen: { width: number; height: number; scale: number }
}
