import { act } from '@testing-library/react-native'
import { IconDefaultCategory } from '@/components/pictures/images'
import { renderApp } from '../../../tests/render'
import { ProductPicture } from './ProductPicture'

let mockDrawn: { source: unknown; onError: () => void }
jest.mock('expo-image', () => ({
  Image: (props: typeof mockDrawn) => {
    mockDrawn = props
    return null
  },
}))

it('shows a stand-in for a picture that cannot be loaded, and the next picture of a recycled tile', async () => {
  const { rerender } = await renderApp(<ProductPicture uri="https://pictures.test/a" width={1} height={1} />)
  await act(async () => mockDrawn.onError())
  expect(mockDrawn.source).toBe(IconDefaultCategory)

  await rerender(<ProductPicture uri="https://pictures.test/b" width={1} height={1} />)
  expect(mockDrawn.source).toEqual({ uri: 'https://pictures.test/b' })
})
