export type Splash = {
  /** Keeps the splash picture until `hide` is called. */
  keep(): Promise<void>
  hide(): Promise<void>
}
