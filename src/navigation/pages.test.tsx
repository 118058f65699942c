import '../../tests/openNavigation'
import { act, render, screen, userEvent } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { useStore } from '@/state/store/useStore'
import { renderApp } from '../../tests/render'
import { screenLayout } from './AppStack'

const { createPage } = jest.requireActual<typeof import('./createPage')>('./createPage')

const MarkedPage = () => {
  const [isMarked, setIsMarked] = useState(false)
  return <Text onPress={() => setIsMarked(true)}>{isMarked ? 'marked' : 'new'}</Text>
}

test('a page starts afresh with another record or person, not with more about the same one', async () => {
  const draw = (params: object) =>
    screenLayout({ children: <MarkedPage />, route: { name: 'SpecCategoryList', params } })
  const { rerender } = await render(draw({ id: '1' }))
  await userEvent.press(screen.getByText('new'))
  await rerender(draw({ id: '1', name: 'Notebooky' }))
  expect(screen.getByText('marked')).toBeTruthy()

  await rerender(draw({ id: '2' }))
  await userEvent.press(screen.getByText('new'))
  await act(async () =>
    useStore.setState(({ auth }) => {
      auth.personNumber += 1
    }),
  )
  expect(screen.getByText('new')).toBeTruthy()
})

test('a page whose code cannot be loaded says so, and is asked for again only on demand', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const load = jest.fn(async () => ({ MarkedPage })).mockRejectedValueOnce(new Error('offline'))
  const LatePage = createPage(load, 'MarkedPage')
  await renderApp(screenLayout({ children: <LatePage />, route: { name: 'Home' } }))
  const again = await screen.findByText('Opakovat')
  expect(load).toHaveBeenCalledTimes(1)

  await userEvent.press(again)
  expect(await screen.findByText('new')).toBeTruthy()
})
