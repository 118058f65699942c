const { withAndroidManifest } = require('expo/config-plugins')

const SCHEMES = ['tel', 'mailto', 'geo', 'market']

/** Android tells whether an address can be opened only for kinds that the manifest names; "https" is there already. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults
    const [queries = {}, ...others] = manifest.queries ?? []
    const intents = SCHEMES.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }))
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }, ...others]
    return mod
  })
