import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dimensions, Text } from 'react-native'
import type { TestInstance } from 'test-renderer'
import { renderApp } from '../../../tests/render'
import { PictureRow } from './PictureRow'

const window = Dimensions.get('window')

const Row = () => {
  const [shownIndex, setShownIndex] = useState(0)
  return (
    <>
      <PictureRow
        data={['a', 'b', 'c', 'd', 'e']}
        shownIndex={shownIndex}
        onChange={setShownIndex}
        renderItem={({ item }) => <Text>{item}</Text>}
      />
      <Text>shown: {shownIndex}</Text>
    </>
  )
}

it('stays at its picture when the phone is unfolded', async () => {
  await renderApp(<Row />)
  const [row] = screen.container.queryAll(({ type }) => type === 'RCTScrollView')
  const scroll = (pictures: number, rowWidth: number) =>
    fireEvent.scroll(row as TestInstance, {
      nativeEvent: {
        contentOffset: { x: pictures * window.width, y: 0 },
        contentSize: { width: 5 * window.width, height: 100 },
        layoutMeasurement: { width: rowWidth, height: 100 },
      },
    })
  await scroll(4, window.width)
  // The phone lays the row out before the pictures learn of the new width.
  await scroll(3, 2 * window.width)
  await act(() => Dimensions.set({ window: { ...window, width: 2 * window.width } }))
  expect(screen.getByText('shown: 4')).toBeVisible()
  expect(screen.getByText('e')).toBeVisible()
  expect(screen.queryByText('a')).toBeNull()
})
