export type CrashReporting = {
  setAttribute(name: string, value: string): Promise<void>
  log(text: string): Promise<void>
  /** `place` becomes the first line of the error's stack in the report. */
  recordError(error: Error, place?: string): Promise<void>
}
