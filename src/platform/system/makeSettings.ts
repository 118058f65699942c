import type { SettingValues } from './settingNames'

/** A host is an origin, perhaps with a path prefix, never with a slash at its end: the API lies at `${host}/mobileapi2/`. */
const asHost = (value: string | undefined, fallback: string) => (value || fallback).replace(/\/+$/, '')

export const makeSettings = (values: SettingValues, ownOrigin: string) => {
  const shopHost = asHost(values.RYX_SHOP_HOST, ownOrigin)

  return {
    hosts: {
      PRODUCTION: shopHost,
      TEST1: asHost(values.RYX_TEST1_HOST, `${shopHost}/test1`),
      TEST2: asHost(values.RYX_TEST2_HOST, `${shopHost}/test2`),
      TEST3: asHost(values.RYX_TEST3_HOST, `${shopHost}/test3`),
      DEBUG: asHost(values.RYX_DEBUG_HOST, 'https://localhost:8443/web'),
    },
    /** Pictures whose address the server gives as a path. */
    imageHost: asHost(values.RYX_IMAGE_HOST, shopHost),
    /** The partner marketplace's web site. */
    tavoroHost: asHost(values.RYX_TAVORO_HOST, 'https://tavoro.invalid'),
    /** Where customers send goods back to. */
    returnsAddress: values.RYX_RETURNS_ADDRESS || 'Ryxshop – oddělení reklamací, Skladová 12, 250 01 Lhota',
    /** A document that the test installations offer in place of invoices. */
    samplePdf: values.RYX_SAMPLE_PDF || `${shopHost}/ukazka.pdf`,
    signingKey: values.RYX_SIGNING_KEY || 'local-signing-key',
    appStoreId: values.RYX_APP_STORE_ID || '0000000000',
    pushAppId: values.RYX_PUSH_APP_ID || '00000000-0000-0000-0000-000000000000',
    google: {
      androidWebClientId: values.RYX_GOOGLE_ANDROID_WEB_CLIENT_ID || 'placeholder.apps.googleusercontent.com',
      iosWebClientId: values.RYX_GOOGLE_IOS_WEB_CLIENT_ID || 'placeholder.apps.googleusercontent.com',
      iosClientId: values.RYX_GOOGLE_IOS_CLIENT_ID || 'placeholder.apps.googleusercontent.com',
    },
    appleServiceId: values.RYX_APPLE_SERVICE_ID || 'cz.ryxshop.signin',
    mojeId: {
      host: asHost(values.RYX_MOJEID_HOST, 'https://mojeid.invalid'),
      clientId: values.RYX_MOJEID_CLIENT_ID || 'placeholder',
    },
  }
}

export type Settings = ReturnType<typeof makeSettings>
