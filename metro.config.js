const { getConfig } = require('expo/config')
const { getDefaultConfig } = require('expo/metro-config')
const writeLicences = require('./scripts/writeLicences')

writeLicences()

const config = getDefaultConfig(__dirname)
// The player of vector animations is a `.wasm` file.
config.resolver.assetExts.push('wasm')
// The browser build carries the settings inside a cached file, which would otherwise outlive their change.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp)
// A module runs when it is first used, which makes the start shorter.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })
module.exports = config
