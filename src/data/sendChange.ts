import type { CachedApiDef } from '@/api/CACHED_API'
import type { RequestApiDef } from '@/api/REQUEST_API'
import { showAccepted } from '@/api/reread'
import { type SendOptions, trySending } from '@/api/trySending'
import { PromiseStatus } from '@/core/results'
import { hasSameWords } from '@/core/texts'
import { readFromShop } from './reading/readFromShop'

/**
 * Sends a write of which we know how it changes the answer of a read: `change` does that. Once the shop has accepted the
 * write, all parts that show this answer show the change. An answer that has the change already must come back as it is:
 * that also tells whether a write without an answer has arrived.
 */
export const sendChange = async <Args extends unknown[], Known, Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  [read, ...args]: [read: CachedApiDef<Args, Known>, ...args: Args],
  change: (known: Known) => Known,
  options: Pick<SendOptions, 'subject' | 'hasFixedText'> = {},
) => {
  const isDone = async () => {
    const answer = await readFromShop(read, ...args)
    return hasSameWords(change(answer), answer)
  }
  const result = await trySending(definition, problem, { ...options, isDone })
  if (result.status === PromiseStatus.SUCCESS) {
    showAccepted(read, args, change, definition.method === 'DELETE' ? options.subject : undefined)
  }
  return result
}
