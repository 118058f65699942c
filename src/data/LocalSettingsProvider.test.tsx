import '../../tests/phone'
import { act, renderHook } from '@testing-library/react-native'
import { storeVersion } from '@/platform/services/storeVersion'
import { LocalSettingsProvider, UpgradeAppStatusEnum, useLocalSettings } from './LocalSettingsProvider'

jest.mock('@/platform/services/storeVersion', () => ({ storeVersion: { check: jest.fn() } }))
jest.mock('@/core/system', () => ({ VERSION: { number: '1.0.0', isDev: false } }))

it.each([
  { answer: Promise.resolve({ isNeeded: true }), status: UpgradeAppStatusEnum.IsNeeded },
  { answer: Promise.resolve({ isNeeded: false }), status: UpgradeAppStatusEnum.IsDone },
  { answer: Promise.resolve(null), status: UpgradeAppStatusEnum.IsDone },
  { answer: Promise.reject(new Error('No store')), status: UpgradeAppStatusEnum.Pending },
])('the store decides on the upgrade prompt: $status', async ({ answer, status }) => {
  jest.mocked(storeVersion.check).mockReturnValue(answer)
  const { result } = await renderHook(useLocalSettings, { wrapper: LocalSettingsProvider })
  await act(async () => {})
  expect(result.current.upgradeAppStatus).toBe(status)
})
