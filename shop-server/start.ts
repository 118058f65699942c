import { existsSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { startShop } from './startShop.ts'

if (existsSync('.env')) process.loadEnvFile()

const { values, positionals } = parseArgs({ options: { phones: { type: 'boolean' } }, allowPositionals: true })
const [port = process.env.RYX_SHOP_PORT || '4000', webFolder] = positionals

try {
  const shop = await startShop({ port: Number(port), isForPhones: values.phones, webFolder })
  console.log(`The local shop answers at ${shop.url}`)
} catch (failure) {
  const isTaken = failure instanceof Error && 'code' in failure && failure.code === 'EADDRINUSE'
  console.error(isTaken ? `Port ${port} is taken. Choose another one: npm run shop -- ${Number(port) + 1}` : failure)
  process.exitCode = 1
}
