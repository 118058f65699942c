import { fireEvent, screen } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { Selectbox } from './Selectbox'

const COUNTRIES = { 35: { label: 'Slovensko' }, 0: { label: 'Česká republika' } }

const setup = async (props: { value?: string; disabled?: boolean }) => {
  const reports: string[] = []
  await renderApp(
    <Selectbox
      label="Stát"
      items={COUNTRIES}
      onValueChange={(value) => reports.push(value)}
      onFocused={() => reports.push('focused')}
      {...props}
    />,
  )
  await fireEvent.press(screen.getByRole('button', { name: /^Stát, / }))
  return reports
}

it('shows the first option while none fits, and reports a choice', async () => {
  const reports = await setup({ value: 'unknown' })
  expect(screen.getByLabelText('Stát, Česká republika')).toBeTruthy()
  await fireEvent.press(screen.getByText('Slovensko'))
  expect(reports).toEqual(['focused', '35', 'focused'])
  expect(screen.queryByText('Slovensko')).toBeNull()
})

it('does not open while it is disabled', async () => {
  expect(await setup({ disabled: true })).toEqual(['focused'])
  expect(screen.queryByText('Slovensko')).toBeNull()
})
