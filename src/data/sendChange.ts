import type { CachedApiDef } from '@/api/CACHED_API'
import type { RequestApiDef } from '@/api/REQUEST_API'
import { type Change, showAccepted } from '@/api/reread'
import { type SendOptions, trySending } from '@/api/trySending'
import { PromiseStatus } from '@/core/results'
import { hasSameWords } from '@/core/texts'
import { readFromShop } from './reading/readFromShop'

/**
 * Sends a write of which we know how it changes the answer of a read: `change` does that, and leaves an answer that has the
 * change already as it is. The read is named with its arguments, as for `useApi`. Once the shop has accepted the write, all
 * parts that show this answer show the change. A write without an answer has arrived if the shop's answer has the change.
 */
export const sendChange = async <Args extends unknown[], Known, Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  [read, ...args]: readonly [read: CachedApiDef<Args, Known>, ...args: Args],
  change: Change<Known>,
  options: Pick<SendOptions, 'subject' | 'hasFixedText'> = {},
) => {
  const isDone = async () => {
    const known = await readFromShop(read, ...args)
    return hasSameWords(change(known), known)
  }
  const result = await trySending(definition, problem, { ...options, isDone })
  if (result.status === PromiseStatus.SUCCESS) {
    showAccepted(read, args, change)
  }
  return result
}
