export type StoreVersion = {
  /** Whether the phone's store offers a newer version than the given one; null when the store does not tell. */
  check(options: { currentVersion: string }): Promise<{ isNeeded: boolean } | null>
}
