import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { CartItemHook } from '@/api/records/cart'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import type { ActionResult } from '@/core/results'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { toast } from '@/platform/dialogs/toast'
import { createPriceInfo } from '../../../../fixtures/catalogue/prices'
import { createCartProduct, createPrices } from '../../../../shop-server/orders/cart'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { reportAtOnce } from '../../../../tests/onPhone'
import { renderApp } from '../../../../tests/render'
import { BasketItemHooks } from './BasketItemHooks'
import { BasketItemSellingOptions } from './BasketItemSellingOptions'

const PRICE = {
  fullPriceInclVat: 949,
  fullPriceExclVat: 784,
  priceInMoneyInclVat: 807,
  priceInMoneyExclVat: 667,
  priceInPoints: 285,
}
const WARRANTY: SellingOptionGroup = {
  id: 'extended-warranty',
  type: 'EXTENDED_WARRANTY',
  label: 'Prodloužená záruka',
  articleTitle: 'O záruce',
  articleHtml: '<p>Opravíme to.</p>',
  options: [
    { id: 'none', label: 'Risknu to', chosen: true, chosenReducedMode: false },
    { id: '205', label: 'Záruka 1 rok', shortLabel: '1 rok', price: PRICE, chosen: false, chosenReducedMode: false },
  ],
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

describe('a service', () => {
  const open = async (onConfirm: () => Promise<ActionResult>) => {
    openFakeShop({ 'GET 1.0/user/data': { body: { canSpendPoints: true } } })
    await setLoggedIn(true)
    await renderApp(<BasketItemSellingOptions sellingOptionGroups={[WARRANTY]} onConfirm={onConfirm} />)
    await pass(100)
    await fireEvent.press(screen.getByTestId('testIDBasketItemSellingOption'))
    await fireEvent.press(screen.getByText(/807.*285/))
  }
  const confirm = () => fireEvent.press(screen.getByRole('button', { name: 'Potvrdit' }))

  it('is chosen once for two presses, and the dialog goes when that is done', async () => {
    const onConfirm = jest.fn(async (): Promise<ActionResult> => ({ ok: true }))
    await open(onConfirm)
    await confirm()
    await confirm()
    await pass()
    expect(onConfirm.mock.calls).toEqual([['205', true]])
    expect(screen.getByText('Potvrdit')).toBeOnTheScreen()
    await pass(500)
    expect(screen.queryByText('Potvrdit')).toBeNull()
  })

  it.each([
    { when: 'the shop refuses', answer: async () => ({ ok: false, error: null }) as const, toasts: 1 },
    { when: 'something breaks', answer: () => Promise.reject(new Error('No')), toasts: 2 },
  ])('stays to be chosen again when $when', async ({ answer, toasts }) => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    await open(answer)
    await confirm()
    await pass(1000)
    expect(toast.show).toHaveBeenLastCalledWith(
      'Nepodařilo se zvolit danou službu. Zkuste to prosím znovu',
      expect.anything(),
    )
    expect(toast.show).toHaveBeenCalledTimes(toasts)
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/807/)
    expect(screen.getByRole('button', { name: 'Potvrdit' })).toBeEnabled()
  })

  it('is the one that a phone reports together with the press', async () => {
    const onConfirm = jest.fn(async (): Promise<ActionResult> => ({ ok: true }))
    await open(onConfirm)
    await reportAtOnce(
      [screen.getByRole('radio', { name: /Risknu/ }), 'onClick', {}],
      [screen.getByRole('button', { name: 'Potvrdit' }), 'onClick', {}],
    )
    await pass(500)
    expect(onConfirm.mock.calls).toEqual([['none', false]])
  })

  it('is not called refused when only the answer got lost', async () => {
    await open(async () => ({ ok: false, error: 'Chyba připojení' }))
    await confirm()
    await pass(1000)
    expect(toast.show).not.toHaveBeenCalled()
  })
})

const PRODUCT = {
  ...createCartProduct('1', '', 100),
  sellingState: 'SALEABLE' as const,
  priceInfo: { ...createPriceInfo(949, 949), priceWithPoints: PRICE },
}

const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()

const createHook = (name: string, more?: object): CartItemHook => ({
  product: { ...PRODUCT, id: name, name },
  count: 1,
  prices: createPrices(100),
  sellingOption: false,
  salableWithinMobileApp: true,
  ...more,
})

it('what comes with a line tells its price, and leads on only where there is a page', async () => {
  const byPoints = { ...createPrices(1614), reducedPriceMode: true }
  const hooks = [
    createHook('Myš', { count: 2, prices: createPrices(0) }),
    createHook('Záruka 1 rok', { count: 2, sellingOption: true, prices: byPoints }),
    createHook('Skrytá', { product: { ...PRODUCT, name: 'Skrytá', sellingState: 'NOT_VISIBLE' } }),
    createHook('', { product: undefined, virtualHook: { title: 'Servis' } }),
    createHook('', { product: undefined }),
  ]
  await renderApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Stack.Screen name="RootBasket">
          {() => <BasketItemHooks hooks={hooks} sellingOptions={[WARRANTY]} />}
        </Stack.Screen>
        <Stack.Screen name="RootProductDetail">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const texts = ['2× Myš', 'Zdarma', '2× Záruka 1 rok', '1 614 Kč + 570 b', 'Skrytá', '100 Kč', 'Servis', '100 Kč']
  expect(screen.getAllByText(/./).map(({ children }) => children.join('').replace(/\s/g, ' '))).toEqual(texts)
  expect(screen.getAllByRole('button', { name: /^Více o službě/ })).toHaveLength(1)
  expect(screen.getAllByRole('link')).toHaveLength(1)

  await act(async () => fireEvent.press(screen.getByRole('link', { name: '2× Myš' })))
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'RootProductDetail', params: { item: { id: 'Myš' } } })
})
