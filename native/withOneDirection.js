const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/** All texts are Czech: a phone in Arabic or Hebrew would mirror the pages all the same. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).$['android:supportsRtl'] = 'false'
    return mod
  })
