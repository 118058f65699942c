import { crashReporting } from '@/platform/services/crashReporting'
import { DEFAULT_ENVIRONMENT, ENVIRONMENT } from './environments'

const isDebug = ENVIRONMENT.isDebug(DEFAULT_ENVIRONMENT)
const isDebugOrTesting = isDebug || ENVIRONMENT.isTesting(DEFAULT_ENVIRONMENT)

const report = async (write: () => Promise<void> | void) => {
  try {
    await crashReporting.setAttribute('envelopeContextId', 'anonymizováno')
    await write()
  } catch {
    // Nobody is left to tell: the logger must never fail its callers.
  }
}

/** Searches and e-mail addresses travel in the queries of addresses, and nothing personal may reach a log. */
export const withoutQueries = (text: string) => text.replace(/(\bhttps?:\/\/[^\s"'?]*)\?[^\s"']*/g, '$1')

const toError = (failure: unknown) => (failure instanceof Error ? failure : new Error(String(failure)))

/**
 * Crash reporting sorts errors by the place where they were made. An error that is only a text is made in this file, so its
 * text serves as the place, without ids and data. Numbers in quotes stay: they are the status and code of a refused call.
 */
const getPlace = (message: string) => message.replace(/[{[].*|(?<![\w."-])[\w.-]*\d[\w.-]*/gs, '*')

/** Callers do not wait for it. No message may hold a cookie, a password, a sign-in token or a customer's data. */
export const log = {
  error: (text: string, failure?: unknown) =>
    report(async () => {
      const message = withoutQueries(text)
      if (failure === undefined) {
        console.error(message)
        await crashReporting.recordError(new Error(message), getPlace(message))
      } else {
        console.error(message, failure)
        await crashReporting.log(message)
        await crashReporting.recordError(toError(failure))
      }
    }),

  warn: (text: string) =>
    report(() => {
      const message = withoutQueries(text)
      console.warn(message)
      return crashReporting.log(message)
    }),

  info: (text: string) =>
    report(() => {
      const message = withoutQueries(text)
      if (isDebugOrTesting) {
        console.info(message)
      }
      return crashReporting.log(message)
    }),

  /** Long lines are given as a function: production builds never write them out. */
  debug: (message: string | (() => string)) =>
    report(() => {
      if (isDebug) {
        console.debug(withoutQueries(typeof message === 'string' ? message : message()))
      }
    }),
}
