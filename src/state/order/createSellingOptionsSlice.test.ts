import '../../../tests/phone'
import { useStore } from '../store/useStore'

it('keeps the services ticked on one product only', () => {
  const { toggleDetailOption } = useStore.getState().sellingOptions
  const getTicked = () => useStore.getState().sellingOptions.selectedDetailOptionIds

  toggleDetailOption('s1', 'p1')
  toggleDetailOption('s2', 'p1')
  toggleDetailOption('s1', 'p1')
  expect(getTicked()).toEqual(['s2'])
  toggleDetailOption('s3', 'p2')
  expect(getTicked()).toEqual(['s3'])
})
