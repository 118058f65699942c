import { screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { renderApp } from '../../../tests/render'
import { Selectbox } from './Selectbox'
import { TextArea, TextInput } from './TextInput'

const noop = () => {}

afterEach(() => jest.clearAllMocks())

it.each([
  { field: 'a text field', draw: (error?: string) => <TextInput label="Stát" errorText={error} /> },
  {
    field: 'a text area',
    draw: (error?: string) => <TextArea label="Stát" errorVisibleText={error} onFocused={noop} />,
  },
  {
    field: 'a select',
    draw: (error?: string) => (
      <Selectbox label="Stát" items={{}} errorText={error} onFocused={noop} onValueChange={noop} />
    ),
  },
])('a screen reader learns of the error of $field when it appears and at the field', async ({ draw }) => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockImplementation(noop)
  const { rerender } = await renderApp(draw())
  expect(announce).not.toHaveBeenCalled()

  await rerender(draw('Sem nedoručujeme'))
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Stát: Sem nedoručujeme'])
  expect(screen.getByText('Sem nedoručujeme')).toBeVisible()
  expect(screen.getByLabelText('Stát').props).toMatchObject({
    'aria-invalid': true,
    accessibilityHint: 'Sem nedoručujeme',
  })
})
