import { type Change, hasChange, showAccepted } from '@/api/acceptedChanges'
import type { CachedApiDef } from '@/api/CACHED_API'
import type { RequestApiDef } from '@/api/REQUEST_API'
import { type SendOptions, trySending } from '@/api/trySending'
import { PromiseStatus } from '@/core/results'
import { readFromShop } from './reading/readFromShop'

/**
 * Sends a write of which we know how it changes the answer of a read: `change` does that. The read is named with its
 * arguments, as for `useApi`. Once the shop has accepted the write, all parts that show this answer show the change. A write
 * without an answer has arrived if the shop's answer has the change already.
 *
 * If a removed thing can be added again, both writes need the same `subject`, or the thing could stay hidden for minutes.
 */
export const sendChange = async <Args extends unknown[], Known, Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  [read, ...args]: readonly [read: CachedApiDef<Args, Known>, ...args: Args],
  change: Change<Known>,
  options: Pick<SendOptions, 'subject' | 'hasFixedText'> = {},
) => {
  const isDone = async () => hasChange(await readFromShop(read, ...args), change)
  const result = await trySending(definition, problem, { ...options, isDone })
  if (result.status === PromiseStatus.SUCCESS) {
    showAccepted(read, args, change, definition.method === 'DELETE' ? options.subject : undefined)
  }
  return result
}
