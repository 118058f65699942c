const { withXcodeProject } = require('expo/config-plugins')

const isCopying = ({ comment }) => comment === 'Copy Files'

/**
 * Copies the extension that shows notifications into the application before anything else. Firebase's scripts want the
 * application complete, and Xcode refuses to build where they come first: "Cycle inside Ryxshop".
 */
module.exports = (config) =>
  withXcodeProject(config, (mod) => {
    mod.modResults.getFirstTarget().firstTarget.buildPhases.sort((a, b) => isCopying(b) - isCopying(a))
    return mod
  })
