import type { ExpoConfig } from 'expo/config'
import { SETTING_NAMES } from './src/platform/system/settingNames.ts'

const { env } = process
const shopHost = env.RYX_SHOP_HOST || 'https://shop.invalid'

/** Runtime settings end in the shipped application, where anybody can read them: no password belongs among them. */
const settings = Object.fromEntries(SETTING_NAMES.map((name) => [name, env[name]]))

const fontFolder = './node_modules/@expo-google-fonts/open-sans'
const fonts = {
  'OpenSans-Light': `${fontFolder}/300Light/OpenSans_300Light.ttf`,
  'OpenSans-Regular': `${fontFolder}/400Regular/OpenSans_400Regular.ttf`,
  'OpenSans-Medium': `${fontFolder}/500Medium/OpenSans_500Medium.ttf`,
  'OpenSans-SemiBold': `${fontFolder}/600SemiBold/OpenSans_600SemiBold.ttf`,
  'OpenSans-Bold': `${fontFolder}/700Bold/OpenSans_700Bold.ttf`,
}

const config: ExpoConfig = {
  name: 'Ryxshop',
  slug: 'ryxshop',
  scheme: 'ryxapp',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  extra: { settings },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  ios: {
    bundleIdentifier: 'cz.ryxshop.app',
    googleServicesFile: env.RYX_GOOGLE_SERVICES_PLIST || './native/GoogleService-Info.plist',
    entitlements: { 'com.apple.developer.applesignin': ['Default'] },
    // The way back from the sign-in page of mojeID.
    associatedDomains: [`applinks:${new URL(shopHost).hostname}`],
    infoPlist: { LSApplicationQueriesSchemes: ['tel', 'mailto', 'maps', 'itms-apps'] },
  },
  android: {
    package: 'cz.ryxshop.app',
    googleServicesFile: env.RYX_GOOGLE_SERVICES_JSON || './native/google-services.json',
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#1a506f' },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: new URL(shopHost).hostname, path: '/mojeid/verify/mobile' }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  plugins: [
    './native/withFirebaseStart',
    './native/withLinkQueries',
    [
      'expo-build-properties',
      {
        ios: { useFrameworks: 'static' },
        // A local shop speaks plain HTTP.
        android: { usesCleartextTraffic: shopHost.startsWith('http:') },
      },
    ],
    [
      'expo-splash-screen',
      {
        image: './assets/splash.png',
        imageWidth: 160,
        backgroundColor: '#ffffff',
        dark: { backgroundColor: '#000000' },
      },
    ],
    [
      'expo-font',
      {
        // iOS knows a face by the name inside its file, Android by the name given here.
        ios: { fonts: Object.values(fonts) },
        android: {
          fonts: Object.entries(fonts).map(([fontFamily, path]) => ({
            fontFamily,
            fontDefinitions: [{ path, weight: 400 }],
          })),
        },
      },
    ],
    'expo-secure-store',
    'expo-web-browser',
    ['expo-location', { locationWhenInUsePermission: 'Poloha slouží k nalezení nejbližší prodejny.' }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Fotografie se přikládají k recenzím a reklamacím.',
        cameraPermission: false,
        microphonePermission: false,
      },
    ],
    ['react-native-maps', { androidGoogleMapsApiKey: env.RYX_GOOGLE_MAPS_KEY || 'placeholder' }],
    ['onesignal-expo-plugin', { mode: env.RYX_PUSH_MODE || 'development' }],
    '@react-native-firebase/app',
    '@react-native-firebase/crashlytics',
    '@react-native-firebase/perf',
    [
      '@react-native-google-signin/google-signin',
      { iosUrlScheme: env.RYX_GOOGLE_IOS_URL_SCHEME || 'com.googleusercontent.apps.placeholder' },
    ],
    [
      'react-native-fbsdk-next',
      {
        appID: env.RYX_FACEBOOK_APP_ID || '0',
        clientToken: env.RYX_FACEBOOK_CLIENT_TOKEN || 'placeholder',
        displayName: 'Ryxshop',
        scheme: `fb${env.RYX_FACEBOOK_APP_ID || '0'}`,
      },
    ],
  ],
  // A library that only some pages use stays out of the first download of the browser.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
}

export default config
