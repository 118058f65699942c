import { act, fireEvent, screen } from '@testing-library/react-native'
import { type PhoneEvent, reportAtOnce } from '../../../tests/onPhone'
import { renderApp } from '../../../tests/render'
import { IconPlusCircle } from '../icons/icons'
import { type InputLine, TextMultilineInput } from './TextMultilineInput'

jest.useFakeTimers()

const BACKSPACE = { nativeEvent: { key: 'Backspace' } }

const setup = async (initialInputs?: InputLine[]) => {
  const reports: InputLine['value'][][] = []
  await renderApp(
    <TextMultilineInput
      title="Klady"
      icon={IconPlusCircle}
      textColor="green"
      setInputs={(values) => reports.push(values)}
      initialInputs={initialInputs}
    />,
  )
  const lines = () => screen.getAllByTestId('testIDInputLine')
  const line = (index: number) => lines()[index] as ReturnType<typeof lines>[number]
  return {
    reports,
    line,
    count: () => lines().length,
    type: (index: number, text: string) => fireEvent.changeText(line(index), text),
    enter: (index: number) => fireEvent(line(index), 'submitEditing'),
    backspace: (index: number) => fireEvent(line(index), 'keyPress', BACKSPACE),
    pass: (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds)),
  }
}

it('opens a line with Enter, but goes to an empty one first', async () => {
  const box = await setup()
  await box.type(0, 'a')
  await box.enter(0)
  expect(box.count()).toBe(2)
  await box.enter(0)
  expect(box.count()).toBe(2)
  await box.type(1, 'b')
  expect(box.reports.at(-1)).toEqual(['a', 'b'])
})

it('clears an emptied line at first and removes it with the next Backspace', async () => {
  const box = await setup([
    { id: '1', value: 'a' },
    { id: '2', value: 'b' },
  ])
  await box.backspace(1)
  await box.type(1, '')
  expect(box.reports).toEqual([['a', '']])
  await box.backspace(1)
  await box.pass(300)
  expect(box.count()).toBe(2)
  await box.backspace(1)
  await box.pass(300)
  expect(box.count()).toBe(1)
})

it('keeps a line that is typed into while it waits for its removal', async () => {
  const box = await setup([{ id: '1', value: 'a' }, { id: '2' }])
  await box.backspace(1)
  await box.type(1, 'b')
  await box.pass(300)
  expect(box.count()).toBe(2)
})

it('never removes the last line', async () => {
  const box = await setup([{ id: '1' }, { id: '2' }])
  await box.backspace(1)
  await box.backspace(0)
  await box.pass(300)
  expect(box.count()).toBe(1)
  await box.backspace(0)
  await box.pass(300)
  expect(box.count()).toBe(1)
})

it.each([
  { handlers: ['onChangeText', 'onKeyPress'] },
  { handlers: ['onKeyPress', 'onChangeText'] },
  { handlers: ['onChangeText', 'onSubmitEditing'] },
  { handlers: ['onSubmitEditing', 'onChangeText'] },
] as const)('loses neither the text nor a line when $handlers come at once', async ({ handlers }) => {
  const box = await setup([
    { id: '1', value: 'tichý nikdy' },
    { id: '2', value: 'malý' },
  ])
  await reportAtOnce(
    ...handlers.map((name): PhoneEvent => [box.line(0), name, name === 'onChangeText' ? 'tichý' : BACKSPACE]),
  )
  await box.type(1, 'lehký')
  const opened = handlers.some((name) => name === 'onSubmitEditing') ? [undefined] : []
  expect(box.reports.at(-1)).toStrictEqual(['tichý', 'lehký', ...opened])
})
