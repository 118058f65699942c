import type { WebConfig } from '@/api/records/config'
import { type AnswerToTell, DOOR_HEADER } from './doors.ts'
import type { ReceivedRequest } from './Environment.ts'

/** The test doors of one environment, by which a test looks into a running shop and changes it. */
export const connectDoors = (shopUrl: string, environment: string) => {
  const call = async (method: string, path: string, body?: unknown) => {
    const response = await fetch(`${shopUrl}/${environment}/test-doors/${path}`, {
      method,
      headers: { [DOOR_HEADER]: 'test' },
      body: JSON.stringify(body),
    })
    if (!response.ok) {
      throw new Error(`The shop's door ${path} answered ${response.status}: ${await response.text()}`)
    }
    return response.json()
  }

  return {
    /** The base address that the application sends its requests to. */
    apiUrl: `${shopUrl}/${environment}/mobileapi2/`,
    /** Back to the sample shop: sessions, orders, told answers and the clock are as at the start. */
    reset: async () => {
      await call('POST', 'reset')
    },
    getRequests: (): Promise<ReceivedRequest[]> => call('GET', 'requests'),
    forgetRequests: async () => {
      await call('DELETE', 'requests')
    },
    /** The next call of a path is slow, fails, or answers what is told here. */
    tellAnswer: async (answer: AnswerToTell) => {
      await call('POST', 'answers', answer)
    },
    /** Null takes a key away. */
    configure: async (change: { [Key in keyof WebConfig]: WebConfig[Key] | null }) => {
      await call('PATCH', 'configuration', change)
    },
    /** Adds pickup points of partners, until the next reset. */
    addPartnerPlaces: async (count: number) => {
      await call('PUT', 'partner-places', { count })
    },
    /** Every delivery, pickup point and payment costs so much more from now on. */
    raiseFees: async (amount: number) => {
      await call('POST', 'fees', { amount })
    },
    /** From now on a phone that has cookies gets no others when its customer signs in. */
    keepSessions: async () => {
      await call('POST', 'kept-sessions')
    },
    /** Milliseconds by which the environment's clock goes ahead of the real one. */
    setClockOffset: async (offset: number) => {
      await call('PUT', 'clock', { offset })
    },
  }
}

export type ShopDoors = ReturnType<typeof connectDoors>
