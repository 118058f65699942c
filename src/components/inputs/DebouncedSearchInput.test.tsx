import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { DebouncedSearchInput } from './DebouncedSearchInput'

jest.useFakeTimers()

const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))
const type = (text: string) => fireEvent.changeText(screen.getByTestId('testIDSearchInputTest'), text)

const setup = async () => {
  const searched: string[] = []
  const saved: string[] = []
  const field = (defaultValue?: string) => (
    <DebouncedSearchInput
      defaultValue={defaultValue}
      onSearchChange={(text) => searched.push(text)}
      onSearchChangeStorageSave={(text) => saved.push(text)}
      enoughNonWhiteCharactersToSearch={2}
    />
  )
  const { rerender } = await renderApp(field())
  return { searched, saved, takeFromOwner: (text: string) => rerender(field(text)) }
}

it('reports once after the typing has paused, with all that was typed', async () => {
  const { searched } = await setup()
  for (const text of ['t', 'te', 'tel ']) {
    await type(text)
    await pass(400)
  }
  expect(searched).toEqual([])
  await pass(100)
  expect(searched).toEqual(['tel '])
})

it('remembers the last phrase that was long enough, also when it was shortened meanwhile', async () => {
  const { searched, saved } = await setup()
  await type(' a b ')
  await pass(1000)
  await type('a')
  await pass(1000)
  expect({ searched, saved }).toEqual({ searched: [' a b ', 'a'], saved: ['a b'] })
})

it('takes a phrase from its owner without reporting it, and clears it with a report', async () => {
  const { searched, saved, takeFromOwner } = await setup()
  await takeFromOwner('televize')
  await pass(3000)
  expect(screen.getByTestId('testIDSearchInputTest')).toHaveDisplayValue('televize')
  expect(searched).toEqual([])

  await fireEvent.press(screen.getByTestId('testIDDeleteInputIcon'))
  await pass(3000)
  expect(screen.queryByTestId('testIDDeleteInputIcon')).toBeNull()
  expect({ searched, saved }).toEqual({ searched: [''], saved: [] })
})
