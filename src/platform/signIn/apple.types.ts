export type AppleAnswer = {
  authorizationCode: string | null
  /** iOS: Apple says that the customer is authorised. Android: an identity token came back. */
  isAuthorized: boolean
  firstName: string | null
  lastName: string | null
}

export type AppleSignIn = {
  isSupported(): boolean
  /** Null when the customer cancelled. */
  signIn(): Promise<AppleAnswer | null>
}
