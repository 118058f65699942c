import { renderApp } from '../../../tests/render'
import { Modal } from './Modal'

it('reports each dismissal once, whatever handler is given while it is hidden', async () => {
  const onDismiss = jest.fn()
  const draw = (isVisible: boolean) => <Modal isVisible={isVisible} close={() => {}} onDismiss={() => onDismiss()} />
  const { rerender } = await renderApp(draw(false))
  for (const isVisible of [true, false, false, true, false]) {
    await rerender(draw(isVisible))
  }
  expect(onDismiss).toHaveBeenCalledTimes(2)
})
