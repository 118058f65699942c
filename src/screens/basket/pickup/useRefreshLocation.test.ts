import '../../../../tests/phone'
import { act, renderHook } from '@testing-library/react-native'
import { sleep } from '@/core/presence'
import { geolocation } from '@/platform/maps/geolocation'
import { crashReporting } from '@/platform/services/crashReporting'
import { DEFAULT_PRAGUE_LOCATION } from '@/state/delivery/createLocationSlice'
import { useLocation } from './useRefreshLocation'

jest.mock('@/platform/maps/geolocation', () => ({
  geolocation: { requestPermission: jest.fn(), getPosition: jest.fn() },
}))

const BRNO = { latitude: 49.1951, longitude: 16.6068 }

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(crashReporting, 'recordError')
})

it.each([
  {
    when: 'the customer refuses',
    isAllowed: false,
    answer: async () => BRNO,
    position: DEFAULT_PRAGUE_LOCATION,
    failures: 0,
  },
  {
    when: 'the customer refuses only the reading',
    isAllowed: true,
    answer: async () => null,
    position: DEFAULT_PRAGUE_LOCATION,
    failures: 0,
  },
  {
    when: 'no position arrives',
    isAllowed: true,
    answer: () => Promise.reject(new Error('Timeout')),
    position: DEFAULT_PRAGUE_LOCATION,
    failures: 1,
  },
  { when: 'a position arrives', isAllowed: true, answer: async () => BRNO, position: BRNO, failures: 0 },
])(
  'asks once for each screen and knows where the device is when $when',
  async ({ isAllowed, answer, position, failures }) => {
    jest.clearAllMocks()
    jest.mocked(geolocation.requestPermission).mockResolvedValue(isAllowed)
    jest.mocked(geolocation.getPosition).mockImplementation(answer)
    const { result, rerender } = await renderHook(useLocation)
    await rerender(undefined)
    await act(() => sleep(0))
    expect(result.current[0]).toEqual(position)
    expect(geolocation.requestPermission).toHaveBeenCalledTimes(1)
    expect(crashReporting.recordError).toHaveBeenCalledTimes(failures)
  },
)
