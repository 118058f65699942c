// Generates the Android and iOS projects in a folder of their own: settings and plugins that do not fit show here. Then
// it looks for what would stop a phone's build, its store or its customer, since no test runs on a phone.
import { readdirSync, readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import { copyProject } from './copyProject.mjs'
import { root, start } from './install.mjs'

/** The settings of a release, which takes no placeholders. */
const SETTINGS = {
  ...parseEnv(readFileSync(join(root, '.env.example'), 'utf8').replaceAll(/=$/gm, '=filled')),
  RYX_SHOP_HOST: 'https://shop.example/web',
  RYX_APP_STORE_ID: '1234567890',
  RYX_GOOGLE_IOS_CLIENT_ID: '12-ab.apps.googleusercontent.com',
  RYX_GOOGLE_SERVICES_JSON: './native/google-services.json',
  RYX_GOOGLE_SERVICES_PLIST: './native/GoogleService-Info.plist',
  RYX_BUILD_NUMBER: '17',
}

const PROJECT = 'ios/Ryxshop.xcodeproj/project.pbxproj'
const INFO = 'ios/Ryxshop/Info.plist'
const EXTENSION_INFO = 'ios/OneSignalNotificationServiceExtension/OneSignalNotificationServiceExtension-Info.plist'
const ENTITLEMENTS = 'ios/Ryxshop/Ryxshop.entitlements'
const APP_DELEGATE = 'ios/Ryxshop/AppDelegate.swift'
const MAIN_APPLICATION = 'android/app/src/main/java/cz/ryxshop/app/MainApplication.kt'
const MANIFEST = 'android/app/src/main/AndroidManifest.xml'

const hasValue = (key, value) => new RegExp(`<key>${key}</key>\\s*(<array>\\s*)?<string>${value}</string>`)
const removesRight = (name) => new RegExp(`permission.${name}" tools:node="remove"`)

/** What a file must hold, with what would go wrong without it. */
const DEMANDS = [
  ['Firebase as a Swift package cannot be linked statically', 'ios/Podfile', /^\$RNFirebaseDisableSPM = true$/m],
  ['Facebook does not link as a dynamic framework', 'ios/Podfile.properties.json', /"ios.useFrameworks": "static"/],
  ['Xcode finds a cycle where scripts come first', PROJECT, /buildPhases = \(\s*\w+ \/\* Copy Files \*\/,/],
  [
    'One of the two targets would not be signed, in a debug or a release build',
    PROJECT,
    /(DEVELOPMENT_TEAM = filled;[\s\S]*?){4}/,
  ],
  ['The stores take a number only once', 'android/app/build.gradle', /versionCode 17$/m],
  ['The stores take a number only once', INFO, hasValue('CFBundleVersion', '17')],
  ['The stores take a number only once', EXTENSION_INFO, hasValue('CFBundleVersion', '17')],
  [
    'Customers would be measured by their advertising id',
    'ios/Podfile',
    /^\$RNFirebaseAnalyticsWithoutAdIdSupport = true$/m,
  ],
  ['Firebase ends an application that does not start it', APP_DELEGATE, /FirebaseApp\.configure\(\)/],
  [
    'Firebase ends an application with another kind of key',
    'ios/Ryxshop/GoogleService-Info.plist',
    hasValue('API_KEY', 'A[\\w-]{38}'),
  ],
  [
    'Firebase ends an application with another kind of key',
    'android/app/google-services.json',
    /"current_key": "A[\w-]{38}"/,
  ],
  [
    'Answers for one customer could lie on the disk for the next',
    APP_DELEGATE,
    /URLCache\(memoryCapacity: 0, diskCapacity: 0\)/,
  ],
  [
    'Answers for one customer could lie on the disk for the next',
    MAIN_APPLICATION,
    /setOkHttpClientFactory \{ .*createClientBuilder\(\)\.build\(\) }/,
  ],
  [
    'An upload could follow a redirect to a foreign host',
    MAIN_APPLICATION,
    /followRedirects\(false\) }\n +loadReactNative/,
  ],
  ['Google could not lead back to the application', INFO, /<string>com\.googleusercontent\.apps\.12-ab</],
  ['The system would not speak the language of the application', INFO, hasValue('CFBundleDevelopmentRegion', 'cs')],
  ['The system would not speak the language of the application', INFO, hasValue('CFBundleLocalizations', 'cs')],
  ['No update would ever be offered', INFO, hasValue('AppStoreID', SETTINGS.RYX_APP_STORE_ID)],
  ['No update would ever be offered', INFO, hasValue('AppStoreCountry', 'cz')],
  ...['Camera', 'FaceID', 'LocationWhenInUse', 'Motion', 'PhotoLibrary', 'PhotoLibraryAdd', 'UserTracking'].map(
    (facility) => [
      'The store refuses an application without a text for each facility that its libraries could use',
      INFO,
      hasValue(`NS${facility}UsageDescription`, '[^<]+'),
    ],
  ),
  ['mojeID could not lead back to the application', ENTITLEMENTS, /<string>webcredentials:shop\.example</],
  [
    'mojeID could not lead back to the application',
    MANIFEST,
    /android:host="shop\.example" android:path="\/web\/mojeid\/verify\/mobile"/,
  ],
  ['Stored data would leave the phone with a backup', MANIFEST, /android:allowBackup="false"/],
  ['A phone in Arabic would mirror the Czech pages', MANIFEST, /android:supportsRtl="false"/],
  ...[
    'CAMERA',
    'RECORD_AUDIO',
    'SYSTEM_ALERT_WINDOW',
    'READ_EXTERNAL_STORAGE',
    'WRITE_EXTERNAL_STORAGE',
    'ACCESS_ADSERVICES_AD_ID',
    'AD_ID',
  ].map((name) => ['The application would have a right that it does not use', MANIFEST, removesRight(name)]),
]

/** What a file must not hold, with what would go wrong. */
const BANS = [
  ['A library asks the customer in English', INFO, /Allow \$\(PRODUCT_NAME\)/],
  ['The position could be read while the application is closed', INFO, /NSLocationAlways/],
  ['The position could be read while the application is closed', MANIFEST, /ACCESS_BACKGROUND_LOCATION/],
]

const findFaults = (folder) => {
  const read = (file) => readFileSync(join(folder, file), 'utf8')
  return [
    ...DEMANDS.filter(([, file, wanted]) => !wanted.test(read(file))),
    ...BANS.filter(([, file, banned]) => banned.test(read(file))),
  ].map(([reason, file, pattern]) => `${reason}: see ${pattern} in ${file}`)
}

/** The extension that shows notifications cannot be built for an older iOS than its libraries. */
const findOldTargets = (folder) => {
  const project = readFileSync(join(folder, PROJECT), 'utf8')
  const versions = new Set(project.match(/IPHONEOS_DEPLOYMENT_TARGET = [\d.]+/g))
  return versions.size === 1 ? [] : [`The parts of the iOS project differ: ${[...versions].join(', ')}`]
}

/** A release asks for the settings that are described, so any other would keep its placeholder. */
const findUndescribed = (folder) => {
  const [described, ...users] = ['.env.example', 'app.config.ts', 'src/platform/system/settingNames.ts'].map((file) =>
    readFileSync(join(folder, file), 'utf8'),
  )
  const names = new Set(users.join().match(/RYX_\w+/g))
  return [...names].filter((name) => !described.includes(`${name}=`)).map((name) => `.env.example lacks ${name}`)
}

/** On a Mac two names that differ only by case are one, so an import finds the wrong module. */
const findTwins = (folder) => {
  const files = readdirSync(join(folder, 'src'), { recursive: true })
  const modules = new Set(files.map((file) => file.replace(/(\.(web|ios|android|native))?\.\w+$/, '')))
  const seen = new Map()
  return [...modules].flatMap((name) => {
    const twin = seen.get(name.toLowerCase())
    seen.set(name.toLowerCase(), name)
    return twin ? [`One module on a Mac: src/${twin} and src/${name}`] : []
  })
}

const folder = copyProject([
  '.env.example',
  'app.config.ts',
  'package.json',
  'tsconfig.json',
  'index.ts',
  'src',
  'assets',
  'native',
])
const expo = (command, settings) =>
  start(`cd ${folder} && expo ${command}`, { env: { EXPO_OFFLINE: '1', CI: '1', ...SETTINGS, ...settings } })

const refused = expo('config', { RYX_SIGNING_KEY: '', RYX_BUILD_NUMBER: 'abc' })
const prebuild = expo('prebuild --no-install')
const [code] = await Promise.all([prebuild.ended, refused.ended])
const faults =
  code === 0
    ? [findFaults, findOldTargets, findUndescribed, findTwins].flatMap((find) => find(folder))
    : [prebuild.output()]
if (!refused.output().includes('A release needs RYX_SIGNING_KEY, a whole number')) {
  faults.push('A release is built without a setting, or with a number that is none')
}
rmSync(folder, { recursive: true, force: true })
for (const fault of faults) console.error(fault)
process.exit(faults.length > 0 ? 1 : 0)
