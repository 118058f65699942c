import type { ExternalLoginBody, ExternalServiceCode } from '@/api/records/session'

/** The outside identity services as the server calls them. */
export const ExternalService = {
  GOOGLE: 'G',
  GOOGLE_MOBILE: 'GM',
  FACEBOOK: 'F',
  APPLE_IOS: 'AI',
  APPLE_ANDROID: 'AA',
  MOJE_ID: 'MID',
} as const satisfies Record<string, ExternalServiceCode>

export type CustomerNames = Pick<ExternalLoginBody, 'firstName' | 'lastName'>

/** These services tell the customer's names to the application only. From the others the server learns them itself. */
const SERVICES_WITH_NAMES: ExternalServiceCode[] = [
  ExternalService.APPLE_IOS,
  ExternalService.APPLE_ANDROID,
  ExternalService.MOJE_ID,
]

export const createExternalBody = (
  token: string,
  service: ExternalServiceCode,
  names?: CustomerNames,
): ExternalLoginBody => ({
  token,
  ...(SERVICES_WITH_NAMES.includes(service) && names),
  externalLoginService: service,
})
