export type FacebookProfile = { name: string | null; email: string | null }

export type FacebookSignIn = {
  configure(): void
  /**
   * True when the phone lets Facebook recognise the customer. iOS asks once; without its permission only a limited
   * sign-in exists, whose token the shop cannot redeem.
   */
  askTracking(): Promise<boolean>
  /** Null when the customer cancelled. */
  signIn(permissions: string[]): Promise<{ grantedPermissions: string[] } | null>
  getAccessToken(): Promise<string | null>
  getProfile(accessToken: string): Promise<FacebookProfile>
  signOut(): Promise<void>
}
