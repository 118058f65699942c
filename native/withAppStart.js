const { withAppDelegate, withMainApplication } = require('expo/config-plugins')

const IOS_START = 'return super.application(application, didFinishLaunchingWithOptions'
const IOS_STEPS = [
  // The Firebase package's own plugin does not know the current AppDelegate template.
  'FirebaseApp.configure()',
  // Requests keep their answers here whatever they ask for, and the next customer would be given them.
  'URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)',
]

const ANDROID_START = 'loadReactNative(this)'
const ANDROID_STEPS = [
  // Its own client would keep all answers on the disk, and the next customer could be given them.
  'com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory { com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder().build() }',
  // Only uploads go this way. The session and the files would follow to whatever host the answer names.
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
