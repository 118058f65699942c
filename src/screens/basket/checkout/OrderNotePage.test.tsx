import '../../../../tests/fakeShop'
import { screen } from '@testing-library/react-native'
import { useStore } from '@/state/store/useStore'
import { reportAtOnce } from '../../../../tests/onPhone'
import { navigation, openPages } from '../../../../tests/openPages'
import { OrderNotePage } from './OrderNotePage'

it('keeps the last letter that a phone reports together with the press', async () => {
  jest.useFakeTimers()
  const params = { customerCode: 'Dárek', note: 'Volejt' }
  await openPages({ RootBasketPayAndPlace: () => null, RootOrderNote: OrderNotePage }, 'RootOrderNote', params)
  await reportAtOnce(
    [screen.getByLabelText('Poznámka'), 'onChangeText', 'Volejte'],
    [screen.getByRole('button', { name: 'Přidat' }), 'onClick', {}],
  )
  expect(useStore.getState().orderNote.data).toMatchObject({ customerCode: 'Dárek', note: 'Volejte' })
  expect(navigation.getCurrentRoute()?.name).toBe('RootBasketPayAndPlace')
  jest.useRealTimers()
})
