export type GoogleConfiguration = {
  scopes: string[]
  offlineAccess: boolean
  forceCodeForRefreshToken: boolean
  webClientId: string
  iosClientId: string
}

export type GoogleSignIn = {
  configure(configuration: GoogleConfiguration): Promise<void>
  /** Null when the customer cancelled. */
  signIn(): Promise<{ serverAuthCode: string | null } | null>
  signOut(): Promise<void>
}
