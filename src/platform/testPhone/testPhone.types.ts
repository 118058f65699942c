import type { Position } from '../maps/geolocation.types'
import type { MediaAsset } from '../media/mediaPicker.types'
import type { AppleAnswer } from '../signIn/apple.types'
import type { FacebookProfile } from '../signIn/facebook.types'
import type { PhoneSystem } from '../system/playedSystem.types'

/** Calls whose outcome a test may choose, with what they give on success. */
export type ChosenAnswers = {
  'inAppBrowser.open': undefined
  'links.openURL': undefined
  'shareSheet.share': undefined
  'files.share': undefined
  'mediaPicker.pick': MediaAsset[]
  'geolocation.getPosition': Position
  'push.login': undefined
  'push.logout': undefined
  'push.askPermission': boolean
  'google.configure': undefined
  'google.signIn': { serverAuthCode: string | null }
  'google.signOut': undefined
  'facebook.askTracking': boolean
  'facebook.signIn': { grantedPermissions: string[] }
  'facebook.getAccessToken': string | null
  'facebook.getProfile': FacebookProfile
  'apple.signIn': AppleAnswer
  'openId.authorize': string
  'storeVersion.check': { isNeeded: boolean }
}

export type Outcome<Answer> = { delay?: number } & (
  | { kind: 'success'; answer: Answer }
  | { kind: 'cancelled' }
  | { kind: 'failed'; message: string }
)

/** `name` is the module and its operation: "analytics.logEvent", "toast.show", "restart". */
export type RecordedCall = { name: string; details?: unknown }

/** `window.ryxPhone`: what a browser test sees and decides of the played phone. Both survive a reload of the page. */
export type TestPhone = {
  system: PhoneSystem
  /** Calls in their order; with a name only those of that name. */
  calls(name?: string): RecordedCall[]
  forgetCalls(): void
  /** Decides the next call of that name; several decisions are used one after the other. */
  choose<Name extends keyof ChosenAnswers>(name: Name, outcome: Outcome<ChosenAnswers[Name]>): void
  /** What the customer does in the system's settings. */
  changePushPermission(isAllowed: boolean): void
  /** Opens any page of the application by its route's name, also those without a public link. */
  open(route: string, params?: object): Promise<void>
}

declare global {
  interface Window {
    ryxPhone: TestPhone
  }
}
