const { withAppDelegate } = require('expo/config-plugins')

const ANCHOR = 'return super.application(application, didFinishLaunchingWithOptions'

const FIRST_STEPS = [
  // The Firebase package's own plugin does not know the current AppDelegate template.
  'FirebaseApp.configure()',
  // Requests keep their answers here whatever they ask for, and the next customer would be given them.
  'URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)',
]

/** What iOS has to do before anything of the application runs. */
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults
    if (!contents.includes(ANCHOR)) throw new Error('AppDelegate has no place for the first steps')
    const missing = FIRST_STEPS.filter((step) => !contents.includes(step))
    mod.modResults.contents = contents.replace(ANCHOR, [...missing, ANCHOR].join('\n    '))
    return mod
  })
