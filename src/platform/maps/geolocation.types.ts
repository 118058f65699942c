export type Position = { latitude: number; longitude: number }

export type Geolocation = {
  /** Asks the customer when the system has not asked yet; true when the position may be read. */
  requestPermission(): Promise<boolean>
  /** Gives nothing when the customer refuses. Rejects when no position arrives within `timeout` milliseconds. */
  getPosition(options: { timeout: number; maximumAge: number }): Promise<Position | null>
}
