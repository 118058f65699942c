const { withAppDelegate, withMainApplication } = require('expo/config-plugins')

const IOS_START = 'return super.application(application, didFinishLaunchingWithOptions'
const IOS_STEPS = [
  // The Firebase package's own plugin does not know the current AppDelegate template.
  'FirebaseApp.configure()',
  // iOS would keep answers here, even those of requests that forbid it, and could give them to the next customer.
  'URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)',
]

const ANDROID_START = 'loadReactNative(this)'
const ANDROID_STEPS = [
  // React Native's own client would keep all answers on the disk, and could give them to the next customer.
  'com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory { com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder().build() }',
  // Only uploads use this client. If it followed redirects, the session and the files would go to whatever host the answer
  // names.
  'com.facebook.react.modules.network.NetworkingModule.setCustomClientBuilder { builder -> builder.followRedirects(false) }',
]

const addBefore = (start, steps) => (mod) => {
  const { contents } = mod.modResults
  if (!contents.includes(start)) throw new Error(`${mod.modResults.path} has no place for the first steps`)
  const missing = steps.filter((step) => !contents.includes(step))
  mod.modResults.contents = contents.replace(start, [...missing, start].join('\n    '))
  return mod
}

/** What a phone has to do before anything of the application runs. */
module.exports = (config) =>
  withMainApplication(withAppDelegate(config, addBefore(IOS_START, IOS_STEPS)), addBefore(ANDROID_START, ANDROID_STEPS))
