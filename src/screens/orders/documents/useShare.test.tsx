import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import { File } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { Text } from 'react-native'
import { toast } from '@/platform/dialogs/toast'
import { files } from '@/platform/storage/files'
import { openFakeShop, pass } from '../../../../tests/fakeShop'
import { openPages } from '../../../../tests/openPages'
import { useShare } from './useShare'

jest.mock('expo-file-system', () => {
  const file = { uri: 'file:///f1.pdf', create: jest.fn(), write: jest.fn() }
  return { Paths: { cache: { list: () => [] } }, File: jest.fn(() => file) }
})
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => {}) }))

// The real module, which writes to the mocked disk above.
Object.assign(files, jest.requireActual('@/platform/storage/files').files)

const Invoice = () => {
  const { shareInvoice } = useShare()
  return <Text onPress={() => shareInvoice('f1')}>f1</Text>
}

it.each([
  { what: 'an invoice', write: async () => {}, shared: ['file:///f1.pdf'], toasts: [] },
  {
    what: 'no invoice that could not be written',
    write: () => Promise.reject(new Error('The disk is full')),
    shared: [],
    toasts: ['Při sdílení nastala chyba.'],
  },
])('shares $what', async ({ write, shared, toasts }) => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  openFakeShop({ 'GET 1.0/invoice/f1/pdf': { body: { code: 'f1', pdf: 'JVBERi0=' } } })
  jest.mocked(new File('').write).mockImplementation(write)
  await openPages({ UserInvoices: Invoice }, 'UserInvoices', {})
  await fireEvent.press(screen.getByText('f1'))
  await pass(1000)

  expect(jest.mocked(shareAsync).mock.calls.map(([uri]) => uri)).toEqual(shared)
  expect(jest.mocked(toast.show).mock.calls.map(([text]) => text)).toEqual(toasts)
})
