import '../../../../tests/phone'
import { act, renderHook } from '@testing-library/react-native'
import { OfficeStatusProvider, useOfficeStatus } from '@/shop/pickup/OfficeStatusProvider'
import { offices } from '../../../../fixtures/records/shops'
import { handleInitialization, handleOnlyActive } from './offices'

it('groups the stores by who runs them', () => {
  const groups = handleInitialization(offices.flatMap(({ shops }) => shops))

  expect(groups).toMatchObject(offices.map(({ id, shops }) => ({ id, shops, count: shops.length })))
  expect(handleOnlyActive(groups, ['RYX']).map(({ id }) => id)).toEqual(['ULOZENKA'])
  expect(handleInitialization().map(({ id, count }) => [id, count])).toEqual([
    ['RYX', 0],
    ['ULOZENKA', 0],
  ])
})

it('switches a group on again at once, however often it was switched off', async () => {
  const { result } = await renderHook(useOfficeStatus, { wrapper: OfficeStatusProvider })
  const change = (step: (status: ReturnType<typeof useOfficeStatus>) => void) => act(async () => step(result.current))
  const switchOffTwice = async () => {
    await change(({ setIdStatus }) => setIdStatus('RYX', true))
    await change(({ setIdStatus }) => setIdStatus('RYX', true))
    expect(result.current.isActive('RYX')).toBe(false)
  }

  await switchOffTwice()
  await change(({ setIdStatus }) => setIdStatus('RYX', false))
  expect(result.current.deactivatedIdList).toEqual([])
  await switchOffTwice()
  await change(({ toggle }) => toggle('RYX'))
  expect(result.current.isActive('RYX')).toBe(true)
})
