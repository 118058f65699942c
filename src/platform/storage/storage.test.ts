import { storage } from './storage'

it('refuses a text that Android could never read back, whatever it is made of', async () => {
  await storage.setItem('kept', 'x'.repeat(1_900_000))
  expect(await storage.getItem('kept')).toHaveLength(1_900_000)

  await expect(storage.setItem('kept', 'ř'.repeat(1_100_000))).rejects.toThrow('too long')
  expect(await storage.getItem('kept')).toHaveLength(1_900_000)
})
