import { fireEvent, screen } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { ListItem } from './ListItem'

it.each([
  { row: 'a control without its own action', own: false, disabled: false, pressed: ['row'] },
  { row: 'a control with its own action', own: true, disabled: false, pressed: ['control'] },
  { row: 'a disabled row', own: false, disabled: true, pressed: [] },
  { row: 'a control with its own action in a disabled row', own: true, disabled: true, pressed: ['control'] },
])('a press on the check box of $row', async ({ own, disabled, pressed }) => {
  const reports: string[] = []
  await renderApp(
    <ListItem
      iconTitle={{ title: 'Doprava zdarma' }}
      icon={{ type: 'checkbox', onPress: own ? () => reports.push('control') : undefined }}
      onPress={() => reports.push('row')}
      disabled={disabled}
      testID="row"
    />,
  )
  await fireEvent.press(screen.getByTestId('testIDListItemControl'))
  expect(reports).toEqual(pressed)
})
