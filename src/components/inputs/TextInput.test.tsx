import { fireEvent, screen } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { TextArea, TextInput } from './TextInput'

it('shows a text that its owner fills in later', async () => {
  const { rerender } = await renderApp(<TextInput label="Jméno" />)
  await rerender(<TextInput label="Jméno" text="Žofie" />)
  expect(screen.getByLabelText('Jméno')).toHaveDisplayValue('Žofie')
  expect(screen.getByText('Jméno', { includeHiddenElements: true })).toHaveStyle({ fontSize: 13 })
})

it('hides a password until the eye is pressed, and keeps it so when the focus moves', async () => {
  const field = (focused: boolean) => <TextInput label="Heslo" text="tajné" variant="SECURE" focused={focused} />
  const { rerender } = await renderApp(field(true))
  expect(screen.getByLabelText('Heslo').props.secureTextEntry).toBe(true)
  await fireEvent.press(screen.getByLabelText('Zobrazit heslo'))
  await rerender(field(false))
  expect(screen.getByLabelText('Heslo').props).toMatchObject({ secureTextEntry: false, autoCorrect: false })
  expect(screen.getByLabelText('Skrýt heslo')).toBeVisible()
})

it('shows an error in place of the help', async () => {
  const { rerender } = await renderApp(<TextInput label="PSČ" helpText="Pět číslic" />)
  expect(screen.getByText('Pět číslic')).toBeVisible()
  await rerender(<TextInput label="PSČ" helpText="Pět číslic" errorText="Chybné PSČ" />)
  expect(screen.getByText('Chybné PSČ')).toBeVisible()
  expect(screen.queryByText('Pět číslic')).toBeNull()
})

it.each([
  { maxLength: 100, counter: '4/100' },
  { maxLength: 1000, counter: null },
])('counts the characters of a text area up to $maxLength: $counter', async ({ maxLength, counter }) => {
  await renderApp(<TextArea label="Poznámka" text="Ahoj" maxLength={maxLength} onFocused={() => {}} />)
  const shown = screen.queryByText(/\d+\/\d+/, { includeHiddenElements: true })
  expect(shown && [shown.props.children].flat().join('')).toBe(counter)
})
