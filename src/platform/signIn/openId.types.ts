export type OpenIdRequest = {
  authorizationEndpoint: string
  clientId: string
  redirectUri: string
  scopes: string[]
  extraParams?: Record<string, string>
}

export type OpenIdSignIn = {
  /** The authorization code, or null when the customer cancelled. */
  authorize(request: OpenIdRequest): Promise<string | null>
}
