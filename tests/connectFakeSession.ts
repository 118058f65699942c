import { type ClientSession, connectSession } from '../src/api/calls/clientSession'

/** For tests of the request client alone, without the store. */
export const connectFakeSession = (session: Partial<ClientSession>) =>
  connectSession({
    getEnvironmentUrl: () => '',
    getCookies: () => ({}),
    getHolder: () => '',
    getOptionalVersion: () => null,
    storeCookies: () => {},
    isDoubtful: () => false,
    trust: () => {},
    signOutAutomatically: async () => {},
    ...session,
  })
