const storage = new Map<string, string>()
const leaving = new Set<() => void>()

beforeAll(() => {
  Object.assign(globalThis, {
    sessionStorage: {
      getItem: (key: string) => storage.get(key) ?? null,
      setItem: (key: string, text: string) => storage.set(key, text),
    },
    addEventListener: (_name: string, listener: () => void) => leaving.add(listener),
  })
})

const openPage = () => {
  jest.resetModules()
  leaving.clear()
  return require('./testPhone.web') as typeof import('./testPhone.web')
}
const leavePage = () => {
  for (const leave of leaving) leave()
}

it('plays the chosen outcomes in their order, then the usual one, also after a reload', async () => {
  openPage()
  window.ryxPhone.choose('google.signIn', { kind: 'cancelled' })
  window.ryxPhone.choose('google.signIn', { kind: 'failed', message: 'Offline' })
  window.ryxPhone.choose('openId.authorize', { kind: 'success', answer: 'chosen' })
  leavePage()
  const { playCall } = openPage()
  const signIn = () => playCall('google.signIn', undefined, () => ({ serverAuthCode: 'usual' }))

  expect(await signIn()).toBeNull()
  await expect(signIn()).rejects.toThrow('Offline')
  expect(await signIn()).toEqual({ serverAuthCode: 'usual' })
  expect(await playCall('openId.authorize', { scopes: ['email'] }, () => 'usual')).toBe('chosen')
  expect(window.ryxPhone.calls('google.signIn')).toHaveLength(3)
  expect(window.ryxPhone.calls('openId.authorize')).toEqual([
    { name: 'openId.authorize', details: { scopes: ['email'] } },
  ])
})
