export type CrashReporting = {
  setAttribute(name: string, value: string): Promise<void>
  log(text: string): Promise<void>
  recordError(error: Error): Promise<void>
}
