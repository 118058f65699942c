import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { postFetcher } from '@/api/client'
import { reread } from '@/api/reread'
import { SEARCH_FETCHER_CONFIG } from '@/data/reading/fetcherConfig'
import { type ReadHandle, useApiInScreen } from '@/data/reading/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const PRODUCT_PLACEHOLDER = 'Zadejte název nebo kód zboží'
export const KEYWORD_PLACEHOLDER = 'Zadejte klíčové slovo k Vašemu dotazu'

export const useLastVisitedProductsData = () =>
  useApiInScreen(CACHED_API.LAST_VISITED_PRODUCTS_TECH_QUESTIONS, useIsLoggedIn())

export const useLastBoughtProductsData = () =>
  useApiInScreen(CACHED_API.LAST_BOUGHT_PRODUCTS_TECH_QUESTIONS, useIsLoggedIn())

/** Searches what was written of one product. */
const SEARCH_IN_PRODUCT = {
  ...SEARCH_FETCHER_CONFIG,
  fetcher: async <Answer>(url: string, query?: string, stockItemId?: string) => {
    const answer = await postFetcher<Answer>(url, { query, stockItemId })
    // By now the shop counts the product among those visited last.
    void reread(CACHED_API.LAST_VISITED_PRODUCTS_TECH_QUESTIONS)
    return answer
  },
}
const PRODUCTS = { ...CACHED_API.SEARCH_TECH_PRODUCTS, fetcherConfig: SEARCH_FETCHER_CONFIG }
const REVIEWS = { ...CACHED_API.SEARCH_TECH_REVIEWS, fetcherConfig: SEARCH_IN_PRODUCT }
const DISCUSSIONS = { ...CACHED_API.SEARCH_TECH_DISCUSSIONS, fetcherConfig: SEARCH_IN_PRODUCT }

/** What a search has found stays together with its phrase until the next phrase is answered. */
export type LastAnswer<Answer> = {
  found?: { phrase: string; answer: Answer }
  hasFailed: boolean
  retry: () => void
}

const useLastAnswer = <Answer>(
  phrase: string,
  { data, error, isValidating, mutate }: ReadHandle<Answer>,
): LastAnswer<Answer> => {
  const [found, setFound] = useState<LastAnswer<Answer>['found']>()
  if (data !== undefined && (data !== found?.answer || phrase !== found.phrase)) {
    setFound({ phrase, answer: data })
  }
  return { found, hasFailed: data === undefined && !!error && !isValidating, retry: () => void mutate() }
}

export const useSearchProductsTechQuestionsData = (phrase: string) =>
  useLastAnswer(phrase, useApiInScreen(PRODUCTS, phrase))

export const useSearchReviewsTechQuestionsData = (phrase: string, productId: string) =>
  useLastAnswer(phrase, useApiInScreen(REVIEWS, phrase, productId))

export const useSearchDiscussionsTechQuestionsData = (phrase: string, productId: string) =>
  useLastAnswer(phrase, useApiInScreen(DISCUSSIONS, phrase, productId))
