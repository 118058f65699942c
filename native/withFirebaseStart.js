const { withAppDelegate } = require('expo/config-plugins')

/** The Firebase package's own plugin does not know the current AppDelegate template. */
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    if (mod.modResults.contents.includes('FirebaseApp.configure()')) return mod
    const anchor = 'return super.application(application, didFinishLaunchingWithOptions'
    if (!mod.modResults.contents.includes(anchor)) throw new Error('AppDelegate has no place for Firebase')
    mod.modResults.contents = mod.modResults.contents.replace(anchor, `FirebaseApp.configure()\n    ${anchor}`)
    return mod
  })
