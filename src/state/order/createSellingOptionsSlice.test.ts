import '../../../tests/phone'
import { useStore } from '../store/useStore'

it('keeps the services ticked on one product and its variants only', () => {
  const { toggleDetailOption, shareDetailOptions } = useStore.getState().sellingOptions
  const getTicked = () => useStore.getState().sellingOptions.selectedDetailOptionIds

  toggleDetailOption('s1', 'p1')
  toggleDetailOption('s2', 'p1')
  toggleDetailOption('s1', 'p1')
  expect(getTicked()).toEqual(['s2'])
  shareDetailOptions('p1', 'p1 red')
  shareDetailOptions('p1 red', 'p1 big')
  toggleDetailOption('s3', 'p1 big')
  toggleDetailOption('s4', 'p1')
  expect(getTicked()).toEqual(['s2', 's3', 's4'])
  shareDetailOptions('p2', 'p2 red')
  toggleDetailOption('s5', 'p2 red')
  expect(getTicked()).toEqual(['s5'])
})
