export type PushDeviceState = { isPushDisabled: boolean; hasNotificationPermission: boolean }

export type Push = {
  initialize(appId: string): Promise<void>
  login(externalId: string): Promise<void>
  logout(): Promise<void>
  /** Null while the service does not know the device yet. */
  getDeviceState(): Promise<PushDeviceState | null>
  setEnabled(isEnabled: boolean): Promise<void>
  /** Asks the customer for notifications; true when they are allowed. */
  askPermission(): Promise<boolean>
  addPermissionObserver(listener: (isAllowed: boolean) => void): () => void
  removePermissionObservers(): void
  /** 0 is off, 6 the most detailed. */
  setLogLevel(console: number, alert: number): void
}
