import { crashReporting } from '@/platform/services/crashReporting'
import { log } from './log'

const mockReports: unknown[][] = []

jest.mock('@/platform/services/crashReporting', () => ({
  crashReporting: {
    setAttribute: jest.fn(async () => {}),
    log: jest.fn(async (text) => mockReports.push(['log', text])),
    recordError: jest.fn(async (...report) => mockReports.push(['error', ...report])),
  },
}))

beforeEach(() => {
  mockReports.length = 0
  for (const level of ['error', 'warn', 'info', 'debug'] as const) {
    jest.spyOn(console, level).mockImplementation(() => mockReports.push(['console']))
  }
})

const failure = new Error('Broken')

it.each([
  {
    level: 'error',
    write: () => log.error('Message', failure),
    reported: [['console'], ['log', 'Message'], ['error', failure]],
  },
  {
    level: 'error alone',
    write: () => log.error('Message'),
    reported: [['console'], ['error', new Error('Message'), 'Message']],
  },
  { level: 'warn', write: () => log.warn('Message'), reported: [['console'], ['log', 'Message']] },
  { level: 'info', write: () => log.info('Message'), reported: [['log', 'Message']] },
  { level: 'debug', write: () => log.debug('Message'), reported: [] },
])('a production build writes the level "$level" to its places', async ({ write, reported }) => {
  await write()
  expect(mockReports).toEqual(reported)
})

it('reports refused calls at different places, unless they differ only by ids or data', async () => {
  const refuse = (path: string, code: number) =>
    `Response for "https://shop.test/${path}" of type "GET", code "${code}"`
  const texts = [
    refuse('1.0/products/SI.1-A', 1007),
    refuse('1.0/products/SI.2-B', 1007),
    refuse('1.0/products/SI.2-B', 1008),
    refuse('1.0/user/orders/17', 1007),
    'No delivery with id 7: [{"id":"a"}]',
    'No delivery with id 8: []',
  ]
  for (const text of texts) await log.error(text)
  const places = mockReports.flatMap(([, , place]) => place ?? [])
  expect(places.map((place) => places.indexOf(place))).toEqual([0, 0, 2, 3, 4, 4])
})

it('never fails its caller', async () => {
  jest.mocked(crashReporting.setAttribute).mockRejectedValueOnce(new Error('No service'))
  await expect(log.error('Message')).resolves.toBeUndefined()
})

it('leaves out the queries of addresses, which hold searches and e-mail addresses', async () => {
  await log.error('Response for "https://shop.test/1.0/user/check-registration-email?email=a%40b.cz", status "500"')
  expect(console.error).toHaveBeenCalledWith(
    'Response for "https://shop.test/1.0/user/check-registration-email", status "500"',
  )
  expect(JSON.stringify(mockReports.map(String))).not.toContain('b.cz')
})
