export type CrashReporting = {
  setAttribute(name: string, value: string): Promise<void>
  log(text: string): Promise<void>
  /** `place` stands in the report above those that the error itself names. */
  recordError(error: Error, place?: string): Promise<void>
}
