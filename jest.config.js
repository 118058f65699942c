const { dependencies } = require('./package.json')

const preload = `--require ${JSON.stringify(`${__dirname}/tests/endWorkers.js`)}`
process.env.NODE_OPTIONS = [process.env.NODE_OPTIONS, preload].filter(Boolean).join(' ')

// Many packages are made of ES modules only, which Jest can't load as they are; so all that the app names are transformed.
// A test that says "Must use import to load ES Module" names one that came with another: it belongs in this list.
const others = ['stringify-entities', 'character-entities-legacy', 'character-entities-html4']
const transformed = [...Object.keys(dependencies).filter((name) => !/^react(-dom)?$/.test(name)), ...others]

const project = (platform) => {
  const preset = require(`jest-expo/${platform}/jest-preset`)
  const transform = Object.fromEntries(
    Object.entries(preset.transform).map(([pattern, value]) =>
      Array.isArray(value) && value[1]?.caller
        ? [
            pattern.replace('\\.[jt]sx?', '\\.m?[jt]sx?'),
            [
              value[0],
              {
                ...value[1],
                caller: { ...value[1].caller, supportsReactCompiler: true },
                // Pages are loaded when they are opened, with `import()`, which Jest does not know.
                plugins: ['@babel/plugin-transform-dynamic-import'],
              },
            ],
          ]
        : [pattern, value],
    ),
  )
  // Jest takes these two for the whole run, not for a project.
  const { passWithNoTests, watchPlugins, ...rest } = preset
  return {
    ...rest,
    displayName: platform,
    rootDir: __dirname,
    transform,
    resolver: 'react-native-reanimated/jest/resolver.js',
    transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
      pattern.replace('(?!(', `(?!(${transformed.join('|')}|`),
    ),
    testMatch:
      platform === 'ios'
        ? ['src', 'shop-server', 'fixtures'].flatMap((folder) => [
            `<rootDir>/${folder}/**/*.test.ts?(x)`,
            `<rootDir>/${folder}/**/*.test.ios.ts?(x)`,
          ])
        : [`<rootDir>/src/**/*.test.${platform}.ts?(x)`],
    setupFiles: [
      '<rootDir>/tests/keepFetch.js',
      ...preset.setupFiles,
      'react-native-gesture-handler/jestSetup',
      '@shopify/flash-list/jestSetup',
      '<rootDir>/tests/setup.js',
    ],
  }
}
// The first test of a file also loads the application, which takes a busy machine a while. Projects cannot set this.
const testTimeout = 20_000
module.exports = process.env.RYX_BENCH
  ? { ...project('ios'), testTimeout, testMatch: ['<rootDir>/bench/*.bench.ts'] }
  : { testTimeout, projects: [project('ios'), project('android')] }
