import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { AddressProvider } from '@/data/AddressProvider'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { renderApp } from '../../../../tests/render'
import { AddDeliveryAddressPage } from './AddDeliveryAddressPage'

const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()
const Nothing = () => null

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)

it('keeps what was typed after a refusal, and saves an address once however often it is pressed', async () => {
  let status = 500
  const shop = openFakeShop({
    'GET 1.0/user/data': { body: {} },
    'GET 1.0/user/deliveryAddresses': { body: { items: [] } },
    'POST 1.0/user/deliveryAddresses': () => ({ status, body: ['new'] }),
  })
  await renderApp(
    <GlobalSwrConfig>
      <AddressProvider>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            <Stack.Screen name="DeliveryAddress" component={Nothing} />
            <Stack.Screen name="AddDeliveryAddress" component={AddDeliveryAddressPage} />
          </Stack.Navigator>
        </NavigationContainer>
      </AddressProvider>
    </GlobalSwrConfig>,
  )
  await act(async () => navigation.navigate('AddDeliveryAddress'))
  await pass(1000)
  await type('Adresát *', 'Chata')
  await type('Ulice a číslo popisné *', 'Lesní 7 ')
  await type('Obec *', 'Martin')
  await type('PSČ *', '036 01')

  const save = screen.getByRole('button', { name: 'Uložit změny' })
  await fireEvent.press(save)
  await pass(1000)
  expect(toast.show).toHaveBeenCalledWith('Chyba při přidávání adresy.', 'SHORT')
  expect(navigation.getCurrentRoute()?.name).toBe('AddDeliveryAddress')

  status = 200
  shop.calls.length = 0
  await fireEvent.press(save)
  await fireEvent.press(save)
  await pass(1000)
  expect(navigation.getCurrentRoute()?.name).toBe('DeliveryAddress')
  expect(shop.calls.filter(({ name }) => name.startsWith('POST'))).toEqual([
    {
      name: 'POST 1.0/user/deliveryAddresses',
      body: [
        {
          id: null,
          addressee: 'Chata',
          complementaryNote: '',
          countryId: '0',
          street: 'Lesní 7 ',
          city: 'Martin',
          zipCode: '036 01',
          telephone: '',
          email: null,
          fax: null,
          isBillingAddress: false,
        },
      ],
    },
  ])
})
