import { BUILD_SETTINGS } from '@/platform/system/settings'

export enum EnvType {
  PRODUCTION = 'PRODUCTION',
  TEST1 = 'TEST1',
  TEST2 = 'TEST2',
  TEST3 = 'TEST3',
  DEBUG = 'DEBUG',
}

export type EnvDefinition = {
  type: EnvType
  /** Ends in "/". */
  baseUrl: string
  version: string
  url: string
}

export const DEFAULT_VERSION = '1.0'

export const makeEnvDefinition = (type: EnvType, baseUrl: string, version: string): EnvDefinition => ({
  type,
  baseUrl,
  version,
  url: `${baseUrl}${version}/`,
})

const define = (type: EnvType) => makeEnvDefinition(type, `${BUILD_SETTINGS.hosts[type]}/mobileapi2/`, DEFAULT_VERSION)

const TEST_TYPES = [EnvType.TEST1, EnvType.TEST2, EnvType.TEST3]

export const ENVIRONMENT = {
  PRODUCTION: define(EnvType.PRODUCTION),
  TEST1: define(EnvType.TEST1),
  TEST2: define(EnvType.TEST2),
  TEST3: define(EnvType.TEST3),
  DEBUG: define(EnvType.DEBUG),
  isProduction: ({ type }: EnvDefinition) => type === EnvType.PRODUCTION,
  isTesting: ({ type }: EnvDefinition) => TEST_TYPES.includes(type),
  isDebug: ({ type }: EnvDefinition) => type === EnvType.DEBUG,
}

/** A constant of the build: only the logger reads it, whatever environment staff choose later. */
export const DEFAULT_ENVIRONMENT = ENVIRONMENT.PRODUCTION

/** The base addresses that the environment switch offers. Staff type the DEBUG one in. */
export const environments: Record<EnvType, string> = {
  PRODUCTION: ENVIRONMENT.PRODUCTION.baseUrl,
  TEST1: ENVIRONMENT.TEST1.baseUrl,
  TEST2: ENVIRONMENT.TEST2.baseUrl,
  TEST3: ENVIRONMENT.TEST3.baseUrl,
  DEBUG: '',
}
