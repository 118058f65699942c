// The React Compiler passes over components and hooks that it does not understand, without a word; they would then be
// drawn again for nothing. This names each of them. One that must stay as it is says so with the directive 'use no memo'.
import { globSync, readFileSync } from 'node:fs'
import { relative } from 'node:path'
import { transformAsync } from '@babel/core'
import { root } from './install.mjs'

const passedOver = []
const files = globSync(`${root}/src/**/*.{ts,tsx}`).filter((file) => !/\.test\.|\.d\.ts$/.test(file))
await Promise.all(
  files.map((file) => {
    const source = readFileSync(file, 'utf8')
    const hasSaidSo = ({ start, end }) => source.slice(start.index, end.index).includes("'use no memo'")
    return transformAsync(source, {
      filename: file,
      babelrc: false,
      configFile: false,
      code: false,
      parserOpts: { plugins: ['typescript', ...(file.endsWith('x') ? ['jsx'] : [])] },
      plugins: [
        [
          'babel-plugin-react-compiler',
          {
            panicThreshold: 'none',
            logger: {
              logEvent(_file, event) {
                if (event.kind !== 'CompileError' && event.kind !== 'PipelineError') return
                const { detail, fnLoc } = event
                if (fnLoc && hasSaidSo(fnLoc)) return
                const reason = detail?.options?.reason ?? detail?.reason ?? event.data
                passedOver.push(`${relative(root, file)}:${fnLoc?.start.line ?? 0}  ${reason}`)
              },
            },
          },
        ],
      ],
    })
  }),
)
const rows = [...new Set(passedOver)].sort()
console.log(`${files.length} files, ${rows.length} functions left out by the React Compiler`)
for (const row of rows) console.log(`  ${row}`)
process.exit(rows.length > 0 ? 1 : 0)
