export type PushDeviceState = { isPushDisabled: boolean; hasNotificationPermission: boolean }

/** The service starts with the first call. */
export type Push = {
  login(externalId: string): Promise<void>
  logout(): Promise<void>
  /** Null while the service does not know the device yet. */
  getDeviceState(): Promise<PushDeviceState | null>
  /** Switching on asks for the permission too. */
  setEnabled(isEnabled: boolean): Promise<void>
  /** The system asks the customer, unless it has an answer already; true when notifications are allowed. */
  askPermission(): Promise<boolean>
  addPermissionObserver(listener: (isAllowed: boolean) => void): () => void
  removePermissionObservers(): void
  /** 0 is off, 6 the most detailed. */
  setLogLevel(console: number, alert: number): void
}
