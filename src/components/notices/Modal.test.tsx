import { fireEvent, screen } from '@testing-library/react-native'
import { Keyboard, Text } from 'react-native'
import { renderApp } from '../../../tests/render'
import { Modal } from './Modal'

const touchBackdrop = async () => {
  const backdrop = screen.getByTestId('testIDModalBackdrop')
  await fireEvent(backdrop, 'pressIn')
  await fireEvent.press(backdrop)
}

it('closes by its button and outside the card, but hides an open keyboard first', async () => {
  const close = jest.fn()
  const isVisible = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true)
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => {})
  const dialog = (
    <Modal isVisible close={close} title="Košík">
      <Text>Obsah</Text>
    </Modal>
  )
  const { unmount } = await renderApp(dialog)
  await touchBackdrop()
  expect([dismiss.mock.calls.length, close.mock.calls.length]).toEqual([1, 0])
  await unmount()

  isVisible.mockReturnValue(false)
  await renderApp(dialog)
  await touchBackdrop()
  await fireEvent.press(screen.getByRole('button', { name: 'Zavřít' }))
  expect(close).toHaveBeenCalledTimes(2)
})
