import { act } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { ImageWithLoader } from './ImageWithLoader'
import { IconDefaultCategory } from './images'

type Events = { onLoad: () => void; onError: () => void }
/** The properties of the picture drawn last. */
let mockEvents: Events & { source?: unknown }
jest.mock('expo-image', () => ({
  Image: (props: Events) => {
    mockEvents = props
    return null
  },
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

it.each([
  { picture: 'https://example.cz/a.png', happening: 'loads in time', event: 'onLoad', reports: [0, 0] },
  { picture: 'https://example.cz/a.png', happening: 'fails at once', event: 'onError', reports: [1, 1] },
  { picture: 'https://example.cz/a.png', happening: 'is late', event: undefined, reports: [0, 1] },
  { picture: 'https://example.cz/a.svg?v=2', happening: 'is a late drawing', event: undefined, reports: [0, 0] },
] as const)('a picture that $happening is reported $reports times', async ({ picture, event, reports }) => {
  const report = jest.fn()
  await renderApp(<ImageWithLoader source={{ uri: picture }} timeoutCallback={() => report()} />)
  if (event) {
    await act(async () => mockEvents[event]())
  }
  await wait(999)
  const early = report.mock.calls.length
  await wait(5000)
  expect([early, report.mock.calls.length]).toEqual(reports)
})

it.each(['https://example.cz/a.png', 'https://example.cz/a.svg'])(
  'something stands for %s when it cannot be loaded',
  async (uri) => {
    await renderApp(<ImageWithLoader source={{ uri }} />)
    expect(mockEvents.source).toMatchObject({ uri })
    await act(async () => mockEvents.onError())
    expect(mockEvents.source).toBe(IconDefaultCategory)
  },
)

it('something stands for a picture without an address', async () => {
  await renderApp(<ImageWithLoader source={{ uri: '' }} />)
  expect(mockEvents.source).toBe(IconDefaultCategory)
})
