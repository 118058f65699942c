import { nanoid } from 'nanoid/non-secure'
import { alert } from '@/platform/dialogs/alert'
import { log } from './log'

export const isDefined = <T>(value: T | null | undefined): value is T => value !== null && value !== undefined

export const isNotDefined = (value: unknown): value is null | undefined => value === null || value === undefined

// biome-ignore lint/complexity/noBannedTypes: any callable value passes
export const isFunction = (value: unknown): value is Function => typeof value === 'function'

export const noop = () => {}

export const identity = <T>(value: T) => value

export const increment = (value: number) => value + 1

export const sleep = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds)
  })

/** @public Unused so far. */
export const wait = sleep

/** Keys of local records and rows. They are no secrets. */
export const createUid = () => nanoid(10)

/** @public Unused so far. */
export const createLongUid = () => nanoid(32)

/** @public Unused so far. */
export const alertTBA = () => alert('To be added')

/** Stands where every case was handled: a value that the types exclude is a programming error. */
export const assertUnreachable = (_value: never, message = "Didn't expect to get here"): never => {
  const failure = new Error(message)
  void log.error('Ended up in unreachable assert', failure)
  throw failure
}
