import type { CachedApiDef } from '@/api/CACHED_API'
import type { RequestApiDef } from '@/api/REQUEST_API'
import { showAccepted } from '@/api/reread'
import { type SendOptions, trySending } from '@/api/trySending'
import { PromiseStatus } from '@/core/results'
import { hasSameWords } from '@/core/texts'
import { readNow } from './reading/readNow'

/**
 * Sends a write of which is known what it changes in the answer of a read. Everybody sees the change once the shop has
 * accepted it. It also tells whether a write without an answer has arrived: it leaves alone an answer that has it already.
 */
export const sendChange = async <Args extends unknown[], Known, Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  [read, ...args]: [read: CachedApiDef<Args, Known>, ...args: Args],
  change: (known: Known) => Known,
  options: Pick<SendOptions, 'subject' | 'hasFixedText'> = {},
) => {
  const isDone = async () => {
    const answer = await readNow(read, ...args)
    return hasSameWords(change(answer), answer)
  }
  const result = await trySending(definition, problem, { ...options, isDone })
  if (result.status === PromiseStatus.SUCCESS) {
    showAccepted(read, args, change, definition.method === 'DELETE' ? options.subject : undefined)
  }
  return result
}
