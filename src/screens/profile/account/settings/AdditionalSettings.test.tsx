import '../../../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { MarketingSettings } from '@/api/records/marketing'
import { AddressProvider } from '@/data/AddressProvider'
import { toast } from '@/platform/dialogs/toast'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../../../../tests/fakeShop'
import { openPages } from '../../../../../tests/openPages'
import { AdditionalSettings } from './AdditionalSettings'

const READ = 'GET 1.0/user/marketing-settings'
const WRITE = 'PATCH 1.0/user/marketing-settings'
const NONE = {
  ryxClubMember: false,
  sendRyxClubInfo: false,
  email: false,
  sms: false,
  questionnaires: false,
  plimMagNews: false,
  partners: true,
}
const MEMBER = { ...NONE, ryxClubMember: true, sendRyxClubInfo: true }

const JOIN = 'Chci být členem RYX.Klubu'
const EMAIL = 'E-mailové nabídky'
const SMS = 'SMS nabídky'
const SURVEYS = 'Dotazníky'

const Page = () => (
  <AddressProvider>
    <AdditionalSettings />
  </AddressProvider>
)

/** A slow shop that keeps what it accepts. */
const open = async (settings: MarketingSettings, refused?: keyof MarketingSettings) => {
  let kept = settings
  let isBroken = false
  const shop = openFakeShop<string>({
    [READ]: () => (isBroken ? { status: 500 } : { body: kept }),
    [WRITE]: ({ body = '' }) => {
      const record = JSON.parse(body)
      if (refused && record[refused]) return { status: 500, delay: 1000 }
      kept = record
      return { delay: 1000 }
    },
  })
  await openPages({ AdditionalSettings: Page }, 'AdditionalSettings', {})
  shop.calls.splice(0)
  return {
    getWrites: () => shop.calls.filter(({ name }) => name === WRITE).map(({ body }) => body),
    /** Without a record, the settings can no longer be read. */
    changeElsewhere: (record?: MarketingSettings) => {
      kept = record ?? kept
      isBroken = !record
    },
  }
}

const press = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }))
const getChecked = () => screen.getAllByRole('checkbox', { checked: true }).map((box) => box.props.accessibilityLabel)

beforeEach(async () => {
  jest.useFakeTimers()
  jest.mocked(toast.show).mockClear()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('quick presses are saved one after the other, and a refused one is not sent along', async () => {
  const { getWrites } = await open(NONE, 'email')
  await press(EMAIL)
  await press(SMS)
  await press(SURVEYS)
  expect(getChecked()).toEqual([EMAIL, SMS, SURVEYS])
  await pass(500)
  expect(getWrites()).toHaveLength(1)

  await pass(4000)
  expect(getWrites()).toEqual([
    { ...NONE, email: true },
    { ...NONE, sms: true },
    { ...NONE, sms: true, questionnaires: true },
  ])
  expect(getChecked()).toEqual([SMS, SURVEYS])
  expect(jest.mocked(toast.show).mock.calls).toEqual([['Nepodařilo se změnit nastavení.', 'SHORT']])
})

it.each([
  { when: 'was withdrawn elsewhere', record: NONE, writes: [{ ...NONE, sms: true }], checked: [SMS] },
  { when: 'may have been withdrawn', record: undefined, writes: [], checked: [EMAIL] },
])('a consent that $when is not given again with another one', async ({ record, writes, checked }) => {
  const { getWrites, changeElsewhere } = await open({ ...NONE, email: true })
  changeElsewhere(record)
  await press(SMS)
  await pass(2000)
  expect(getWrites()).toEqual(writes)
  expect(getChecked()).toEqual(checked)
})

it('a change that still waits when the customer signs out is never sent', async () => {
  const { getWrites } = await open(NONE)
  await press(EMAIL)
  await press(SMS)
  await pass(500)
  await act(async () => useStore.getState().auth.logout())
  await setLoggedIn(true)
  await pass(4000)
  expect(getWrites()).toEqual([{ ...NONE, email: true }])
})

it.each([
  { from: NONE, answer: null, writes: [MEMBER] },
  { from: { ...NONE, sendRyxClubInfo: true }, answer: null, writes: [MEMBER] },
  { from: MEMBER, answer: 'Odhlásit z RYX.klubu', writes: [NONE] },
  { from: MEMBER, answer: 'Zůstat v RYX.Klubu', writes: [] },
])('joining or leaving the club, with the answer "$answer", is one write at most', async ({ from, answer, writes }) => {
  const { getWrites } = await open(from)
  await press(JOIN)
  if (answer) {
    expect(getWrites()).toEqual([])
    await fireEvent.press(screen.getByRole('button', { name: answer }))
  }
  await pass(2000)
  expect(getWrites()).toEqual(writes)
})

it('a consent that was withdrawn and given again here can still be withdrawn elsewhere', async () => {
  const { getWrites, changeElsewhere } = await open({ ...NONE, email: true })
  await press(EMAIL)
  await pass(2000)
  await press(EMAIL)
  await pass(60_000)
  changeElsewhere(NONE)
  await press(SMS)
  await pass(2000)
  expect(getWrites().at(-1)).toEqual({ ...NONE, sms: true })
})
