import { screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderApp } from '../../../tests/render'
import { createLatePart } from './createLatePart'

test('the stand-in of a part stays while its code cannot be loaded, and the next drawing loads it again', async () => {
  const load = jest.fn(async () => () => <Text>whole</Text>).mockRejectedValueOnce(new Error('offline'))
  const LatePart = createLatePart(load, () => <Text>simple</Text>)

  const { unmount } = await renderApp(<LatePart />)
  expect(screen.getByText('simple')).toBeTruthy()
  await unmount()

  await renderApp(<LatePart />)
  expect(await screen.findByText('whole')).toBeTruthy()
  expect(load).toHaveBeenCalledTimes(2)
})
