import type { CachedApiDef, CachedApiOptions, CacheKey } from '@/api/CACHED_API'
import { backgroundFetcher, composeUrl, defaultFetcher, postFetcher, UNREADABLE_ANSWER } from '@/api/client'
import { getFailureKind } from '@/api/RequestFailure'
import { isReadDropped, runDroppableRead } from '@/api/readCache'
import type { Endpoint } from '@/api/records/contract'
import { DEFAULT_VERSION } from '@/core/environments'
import { isArray } from '@/core/lists'
import { log } from '@/core/log'

export const getApiVersion = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>) => {
  if (definition.version) {
    return definition.version
  }
  void log.error(
    `No version specified for api definition ${JSON.stringify(definition)}, will use default of ${DEFAULT_VERSION}`,
  )
  return DEFAULT_VERSION
}

/** Gives null while the read must not run. */
export const provideKey = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  environmentUrl: string,
  args: Args,
): CacheKey | null => {
  const path = definition.url(...args)
  const url = path ? composeUrl(environmentUrl, getApiVersion(definition), path) : null
  // The address of a search does not tell what is searched, so its body belongs to the key.
  const body = url && definition.body?.(...args)
  return body ? [url, body] : url
}

export const getFetcher = <Args extends unknown[], Answer>({
  fetcherConfig,
  isInBackground,
}: CachedApiDef<Args, Answer>): ((url: string) => Promise<Answer | undefined>) =>
  fetcherConfig?.fetcher ?? (isInBackground ? backgroundFetcher : defaultFetcher)

/**
 * A refusal ends the customer's session. What belonged to the customer is dropped with it; what is open to everybody is
 * read once more, by a guest.
 */
const readPastSession = async <Answer>(url: string, read: () => Promise<Answer>) => {
  try {
    return await read()
  } catch (failure) {
    if (isReadDropped(url)) {
      return undefined
    }
    if (getFailureKind(failure) === 'signedOut') {
      return read()
    }
    throw failure
  }
}

/** These reads give one record, so a list is no proper answer. For all other reads, an empty list can be true. */
const SINGLE_RECORDS: Endpoint[] = [
  'GET 1.1/user/orders/:orderId',
  'GET 1.0/review/:reviewId',
  'GET 1.1/discussion/thread/:threadId',
  'GET 1.2/products/:productId',
  'GET 1.0/shops/:shopId',
  'GET 1.0/articles/:articleId',
]

/** A record without any field is none: it would tell a customer that he has no orders, or leave a page blank. */
const isNothing = (answer: unknown, endpoint: Endpoint) =>
  isArray(answer) ? SINGLE_RECORDS.includes(endpoint) : Object.keys(Object(answer)).length === 0

/** Asks the shop for the answer of a key. It is undefined if the read is dropped meanwhile. */
export const fetchAnswer = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, key: CacheKey) => {
  const [url, body] = typeof key === 'string' ? [key] : key
  const read = () => (body ? postFetcher<Answer>(url, body) : getFetcher(definition)(url))
  return runDroppableRead(url, async () => {
    const answer = await readPastSession(url, read)
    if (isNothing(answer, definition.endpoint) && !isReadDropped(url)) {
      throw new Error(UNREADABLE_ANSWER)
    }
    return answer
  })
}

/** The options of the cache itself. The three others belong to our hooks, which read again. */
export const getCacheOptions = ({
  focusThrottleInterval,
  refreshInterval,
  revalidateOnFocus,
  ...cacheOptions
}: CachedApiOptions) => cacheOptions
