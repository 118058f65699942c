import '../../../tests/fakeShop'
import {
  createNavigationContainerRef,
  createNavigatorFactory,
  NavigationContainer,
  type NavigationContainerRefWithCurrent,
  StackActions,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { type ReactNode, useState } from 'react'
import { Text } from 'react-native'
import { changeNewest } from '@/api/changeNewest'
import { trySending } from '@/api/trySending'
import { writeMemory } from '@/api/writeMemory'
import { sleep } from '@/core/presence'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { renderApp } from '../../../tests/render'
import { useKeptForm } from './drafts'
import { FormTextInput, useFormFields } from './formFields'

const SUBJECT = 'review 1'
const WRITE = 'POST 1.0/opinion'
type Pages = { Home: undefined; Form: { isChange?: boolean; hasNoTitle?: boolean } | undefined; Other: undefined }

const FormPage = ({ route }: { route: { params?: Pages['Form'] } }) => {
  const { isChange, hasNoTitle } = route.params ?? {}
  const [answer, setAnswer] = useState('')
  const values = hasNoTitle ? { text: answer } : { title: answer, text: answer }
  const { form, submit, isRunning, versions } = useKeptForm<{ title?: string; text: string }>(SUBJECT, {
    start: isChange ? { saved: values } : { empty: values },
    resolver: undefined,
    onSubmit: (values, changes) => {
      const data = isChange ? changes : values
      const send = (subject?: string) => trySending({ url: 'opinion', method: 'POST', data }, 'Chyba', { subject })
      return isChange ? changeNewest(SUBJECT, sleep(1000).then(Object), 'Chyba', () => send()) : send(SUBJECT)
    },
  })
  const fields = useFormFields(form)
  return (
    <>
      <FormTextInput key={versions.title} fields={fields} name="title" label="Název" testID="title" />
      <FormTextInput fields={fields} name="text" label="Text" testID="text" />
      <Text onPress={() => void submit()}>{isRunning ? 'Odesílá se' : 'Odeslat'}</Text>
      <Text onPress={() => setAnswer('Novější')}>Novější odpověď</Text>
      <Text onPress={() => setAnswer('Nejnovější')}>Nejnovější odpověď</Text>
    </>
  )
}

/** A stack without the animations that keep a page alive for a while. */
const PlainStack = ({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children })
  return <NavigationContent>{descriptors[state.routes[state.index]?.key ?? '']?.render()}</NavigationContent>
}
const Stack = createNavigatorFactory(PlainStack)()
let navigation: NavigationContainerRefWithCurrent<Pages>
const go = async (run: () => unknown) => {
  await act(async () => run())
  await pass()
}
const press = async (text: string) => {
  await fireEvent.press(screen.getByText(text))
  await pass()
}
const openForm = (params?: Pages['Form']) => go(() => navigation.navigate('Form', params))
const type = (text: string) => fireEvent.changeText(screen.getByTestId('title'), text)
const getTyped = () => screen.getByTestId('title').props.value

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  writeMemory.forget()
  navigation = createNavigationContainerRef<Pages>()
  await renderApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Form" component={FormPage} />
        <Stack.Screen name="Other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await openForm()
})
afterEach(() => jest.useRealTimers())

const leaveForOther = () => navigation.dispatch(StackActions.replace('Other'))

it.each([
  { text: 'new', how: 'the customer goes back', leave: () => navigation.goBack(), typed: '' },
  { text: 'new', how: 'the application leads elsewhere', leave: leaveForOther, typed: 'Skvělé' },
  { text: 'changed', how: 'the application leads elsewhere', leave: leaveForOther, typed: '' },
  {
    text: 'changed',
    how: 'the session has ended',
    leave: async () => {
      await setLoggedIn(false)
      leaveForOther()
    },
    typed: 'Skvělé',
  },
])('a $text text that was not sent is "$typed" after $how', async ({ text, leave, typed }) => {
  await setLoggedIn(true)
  const params = { isChange: text === 'changed' }
  await go(leaveForOther)
  await openForm(params)
  await type('Skvělé')
  await go(leave)
  await openForm(params)
  expect(getTyped()).toBe(typed)
})

it('gives a form no fields that it does not have', async () => {
  await type('Skvělé')
  await go(leaveForOther)
  const { calls } = openFakeShop<string>({ [WRITE]: {} })
  await openForm({ hasNoTitle: true })
  await press('Odeslat')
  expect(calls).toEqual([{ name: WRITE, body: { text: '' } }])
})

it.each([
  { text: 'new', shop: 'accepts', status: 200, typed: '' },
  { text: 'new', shop: 'refuses', status: 409, typed: 'Skvělé' },
  { text: 'changed', shop: 'refuses', status: 409, typed: 'Skvělé' },
])(
  'a $text text that the shop $shop after its page was left is "$typed" in the next one, busy until then',
  async ({ text, status, typed }) => {
    const params = { isChange: text === 'changed' }
    openFakeShop<string>({ [WRITE]: { status, delay: 5000 } })
    await go(leaveForOther)
    await openForm(params)
    await type('Skvělé')
    await press('Odeslat')
    await go(() => navigation.goBack())
    await openForm(params)
    expect({ typed: getTyped(), isBusy: !!screen.queryByText('Odesílá se') }).toEqual({ typed: 'Skvělé', isBusy: true })
    await pass(6000)
    expect({ typed: getTyped(), isBusy: !!screen.queryByText('Odesílá se') }).toEqual({ typed, isBusy: false })
  },
)

it('a sent change that is taken back in the next form is still a change: the shop may have stored it', async () => {
  openFakeShop<string>({ [WRITE]: { status: 502, delay: 5000 } })
  await go(leaveForOther)
  await openForm({ isChange: true })
  await type('Skvělé')
  await press('Odeslat')
  await go(() => navigation.goBack())
  await openForm({ isChange: true })
  await pass(6000)
  await type('')
  await press('Novější odpověď')
  expect(getTyped()).toBe('')
})

it.each([
  { form: 'its form', isReopened: false, answers: ['Nejnovější odpověď'] },
  { form: 'the next form, typed into meanwhile', isReopened: true, answers: ['Novější odpověď', 'Nejnovější odpověď'] },
])(
  'a change that the shop has accepted is not sent again from $form, over a newer value',
  async ({ isReopened, answers }) => {
    const { calls } = openFakeShop<string>({ [WRITE]: { delay: 1000 } })
    await go(leaveForOther)
    await openForm({ isChange: true })
    await type('Novější')
    await press('Odeslat')
    await pass(1500)
    if (isReopened) {
      await go(() => navigation.goBack())
      await openForm({ isChange: true })
      await fireEvent.changeText(screen.getByTestId('text'), 'Mo')
    }
    await pass(1000)
    for (const answer of answers) await press(answer)
    expect(getTyped()).toBe('Nejnovější')
    await fireEvent.changeText(screen.getByTestId('text'), 'Moje')
    await press('Odeslat')
    await pass(2000)
    expect(calls.map(({ body }) => body)).toEqual([{ title: 'Novější' }, { text: 'Moje' }])
  },
)

it.each([{ text: 'new' }, { text: 'changed' }])(
  'keeps what is typed into the next form while the first $text text is on its way',
  async ({ text }) => {
    const params = { isChange: text === 'changed' }
    openFakeShop<string>({ [WRITE]: { delay: 4000 } })
    await go(leaveForOther)
    await openForm(params)
    await type('Skvělé')
    await press('Odeslat')
    await go(() => navigation.goBack())
    await openForm(params)
    await type('Ještě něco')
    await pass(6000)
    expect(getTyped()).toBe('Ještě něco')
  },
)

it('follows a newer answer of the shop in each field until something is typed there', async () => {
  const getText = () => screen.getByTestId('text').props.value
  await press('Novější odpověď')
  expect([getTyped(), getText()]).toEqual(['Novější', 'Novější'])
  await type('Moje')
  const field = screen.getByTestId('title')
  await press('Nejnovější odpověď')
  expect([getTyped(), getText()]).toEqual(['Moje', 'Nejnovější'])
  // A field drawn anew would take the keyboard away.
  expect(screen.getByTestId('title')).toBe(field)
  await go(() => navigation.dispatch(StackActions.replace('Other')))
  await openForm()
  await press('Novější odpověď')
  expect(getTyped()).toBe('Moje')
})
