const { writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { dependencies } = require('../package.json')

const PAGE_FOLDER = join(__dirname, '../src/screens/profile/about')

/** "git+https://host/a/b.git", "git+ssh://git@host/a/b.git", "github:a/b" and "a/b" are all written in packages. */
const toWebAddress = (repository) =>
  repository
    .replace(/^(github:)?(?=[\w-]+\/[\w.-]+$)/, 'https://github.com/')
    .replace(/^(git\+)?(https|ssh|git):\/\/(git@)?/, 'https://')
    .replace(/\.git$/, '')

const describe = (name) => {
  const { version, repository = `https://www.npmjs.com/package/${name}` } = require(
    join(__dirname, '../node_modules', name, 'package.json'),
  )
  return { name, versionNumber: version, url: toWebAddress(repository.url ?? repository) }
}

/** Lists the outside packages of the application, as they are installed, for its page about them. */
module.exports = () =>
  writeFileSync(join(PAGE_FOLDER, 'licences.json'), JSON.stringify(Object.keys(dependencies).map(describe)))
