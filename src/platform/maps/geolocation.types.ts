export type Position = { latitude: number; longitude: number }

export type Geolocation = {
  /** Asks the customer when the system has not asked yet; true when the position may be read. */
  requestPermission(): Promise<boolean>
  /** Rejects when the position may not be read or does not arrive within `timeout` milliseconds. */
  getPosition(options: { timeout: number; maximumAge: number }): Promise<Position>
}
