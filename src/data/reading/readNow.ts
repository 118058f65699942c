import type { CachedApiDef } from '@/api/CACHED_API'
import { useStore } from '@/state/store/useStore'
import { fetchForCache, provideKey } from './fetcherConfig'

/** Asks the shop for what no component waits for. The cache learns nothing of the answer. */
export const readNow = async <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => {
  const key = provideKey(definition, useStore.getState().environment.url, args)
  return key ? fetchForCache(definition, key) : undefined
}
