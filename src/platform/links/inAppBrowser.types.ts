export type InAppBrowserLook = { barColor: string; controlsColor: string }

export type InAppBrowser = {
  isAvailable(): Promise<boolean>
  /** Resolves when the platform is done with the browser: on iOS when the customer closes it. */
  open(url: string, look: InAppBrowserLook): Promise<void>
}
