export type FacebookProfile = { name: string | null; email: string | null }

export type FacebookSignIn = {
  configure(): void
  /** Null when the customer cancelled. */
  signIn(permissions: string[]): Promise<{ grantedPermissions: string[] } | null>
  getAccessToken(): Promise<string | null>
  getProfile(accessToken: string): Promise<FacebookProfile>
  signOut(): Promise<void>
}
