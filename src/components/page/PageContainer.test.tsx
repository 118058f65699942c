import '../../../tests/phone'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { RequestFailure } from '@/api/RequestFailure'
import { useStore } from '@/state/store/useStore'
import { renderApp } from '../../../tests/render'
import { PageContainer } from './PageContainer'
import { PageContainerMultipleSwr } from './PageContainerMultipleSwr'
import type { Read } from './pageErrors'

const config = { url: 'cart', method: 'GET', headers: {}, metadata: {} }
const refuse = (status: number, data: unknown = {}) => new RequestFailure(config, { status, headers: {}, data, config })

const makeRead = (read: Partial<Read>): Read => ({
  data: undefined,
  error: undefined,
  isValidating: false,
  mutate: jest.fn(async () => {}),
  ...read,
})

const content = <Text>Obsah</Text>
const signOut = jest.fn(async (_isServerFirst?: boolean) => {})

const setLoggedIn = (isLoggedIn: boolean) =>
  useStore.setState((state) => ({ auth: { ...state.auth, isLoggedIn, logout: signOut as never } }))

beforeEach(() => {
  signOut.mockClear()
  setLoggedIn(true)
})

const DEFAULT_TEXT = 'Omlouváme se, ale v aplikaci nastala neočekávaná chyba.'

it.each([
  { when: 'the session has ended', error: refuse(401), text: 'Autorizovaný požadavek selhal', button: 'Odhlásit se' },
  { when: 'the phone is offline', error: new RequestFailure(config), text: 'Chyba připojení', button: 'Opakovat' },
  { when: 'there were too many calls', error: refuse(429), text: /Příliš mnoho požadavků/, button: 'Opakovat' },
  { when: 'the shop says why', error: refuse(409, { message: 'Došlo.' }), text: 'Došlo.', button: 'Opakovat' },
  { when: 'the shop says nothing', error: refuse(500), text: DEFAULT_TEXT, button: 'Opakovat' },
  { when: 'a fetcher broke', error: new TypeError('x is undefined'), text: DEFAULT_TEXT, button: 'Opakovat' },
])('shows the error page when $when', async ({ error, text, button }) => {
  const read = makeRead({ error })
  await renderApp(<PageContainer swr={read}>{content}</PageContainer>)

  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(screen.queryByText('Obsah')).toBeNull()
  await fireEvent.press(screen.getByRole('button', { name: button }))
  expect(jest.mocked(read.mutate).mock.calls).toHaveLength(button === 'Opakovat' ? 1 : 0)
  expect(signOut).toHaveBeenCalledTimes(button === 'Opakovat' ? 0 : 1)
})

it('lets a refused guest try again, who has nothing to sign out of', async () => {
  const read = makeRead({ error: refuse(401) })
  await renderApp(<PageContainer swr={read}>{content}</PageContainer>)
  await act(async () => setLoggedIn(false))
  expect(screen.queryByRole('button', { name: 'Odhlásit se' })).toBeNull()
  await fireEvent.press(screen.getByRole('button', { name: 'Opakovat' }))
  expect(read.mutate).toHaveBeenCalledTimes(1)
})

it.each([{ data: undefined }, { data: null }])('a read that ended with $data can be tried again', async ({ data }) => {
  const read = makeRead({ data })
  await renderApp(<PageContainer swr={read}>{content}</PageContainer>)
  await fireEvent.press(screen.getByRole('button', { name: 'Opakovat' }))
  expect(read.mutate).toHaveBeenCalledTimes(1)
})

it.each([
  { when: 'the answer is an empty list', read: { data: [] }, isShown: true },
  { when: 'a later reading failed', read: { data: ['a'], error: refuse(500) }, isShown: true },
  { when: 'nothing has arrived', read: { isValidating: true }, isShown: false },
  { when: 'a failed reading is tried again', read: { error: refuse(500), isValidating: true }, isShown: false },
])('draws the content ($isShown) when $when', async ({ read, isShown }) => {
  await renderApp(<PageContainer swr={makeRead(read)}>{content}</PageContainer>)

  expect(!!screen.queryByText('Obsah')).toBe(isShown)
  expect(screen.queryByText('Něco se pokazilo...')).toBeNull()
})

it('asks to sign in when a sign-out took the data of an open page', async () => {
  const own = makeRead({ data: ['order'] })
  const { rerender } = await renderApp(<PageContainer swr={own}>{content}</PageContainer>)
  await act(async () => setLoggedIn(false))
  await rerender(<PageContainer swr={makeRead({})}>{content}</PageContainer>)

  expect(screen.getByRole('button', { name: 'Přihlásit se' })).toBeOnTheScreen()
})

it.each([
  { isForCustomers: true, isAsked: true },
  { isForCustomers: false, isAsked: false },
])('asks a guest to sign in ($isAsked) where only customers have data ($isForCustomers)', async (row) => {
  setLoggedIn(false)
  await renderApp(
    <PageContainer swr={makeRead({})} isForCustomers={row.isForCustomers}>
      {content}
    </PageContainer>,
  )

  expect(!!screen.queryByRole('button', { name: 'Přihlásit se' })).toBe(row.isAsked)
})

it('waits for every needed read and reloads them all', async () => {
  const reads = [makeRead({ error: refuse(500) }), makeRead({ isValidating: true })]
  const [failed, slow] = reads as [Read, Read]
  const { rerender } = await renderApp(
    <PageContainerMultipleSwr swrObjectList={[{ swr: failed }, { swr: slow }]}>{content}</PageContainerMultipleSwr>,
  )
  expect(screen.queryByText('Něco se pokazilo...')).toBeNull()

  await rerender(
    <PageContainerMultipleSwr swrObjectList={[{ swr: failed }, { swr: slow, isDynamic: true }]}>
      {content}
    </PageContainerMultipleSwr>,
  )
  await fireEvent.press(screen.getByRole('button', { name: 'Opakovat' }))
  expect(reads.map(({ mutate }) => jest.mocked(mutate).mock.calls.length)).toEqual([1, 1])
})
