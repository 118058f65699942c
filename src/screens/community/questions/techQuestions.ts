import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { hasFailed } from '@/components/page/pageErrors'
import { type ReadHandle, useApiInScreen } from '@/data/reading/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const PRODUCT_PLACEHOLDER = 'Zadejte název nebo kód zboží'
export const KEYWORD_PLACEHOLDER = 'Zadejte klíčové slovo k Vašemu dotazu'

export const useLastVisitedProductsData = () =>
  useApiInScreen(CACHED_API.LAST_VISITED_PRODUCTS_TECH_QUESTIONS, useIsLoggedIn())

export const useLastBoughtProductsData = () =>
  useApiInScreen(CACHED_API.LAST_BOUGHT_PRODUCTS_TECH_QUESTIONS, useIsLoggedIn())

/** What a search has found stays together with its phrase until the next phrase is answered. */
export type LastAnswer<Answer> = {
  found?: { phrase: string; answer: Answer }
  hasFailed: boolean
  retry: () => void
}

const useLastAnswer = <Answer>(phrase: string, read: ReadHandle<Answer>): LastAnswer<Answer> => {
  const { data, mutate } = read
  const [found, setFound] = useState<LastAnswer<Answer>['found']>()
  if (data !== undefined && (data !== found?.answer || phrase !== found.phrase)) {
    setFound({ phrase, answer: data })
  }
  return { found, hasFailed: hasFailed(read), retry: () => void mutate() }
}

export const useSearchProductsTechQuestionsData = (phrase: string) =>
  useLastAnswer(phrase, useApiInScreen(CACHED_API.SEARCH_TECH_PRODUCTS, phrase))

export const useSearchReviewsTechQuestionsData = (phrase: string, productId: string) =>
  useLastAnswer(phrase, useApiInScreen(CACHED_API.SEARCH_TECH_REVIEWS, phrase, productId))

export const useSearchDiscussionsTechQuestionsData = (phrase: string, productId: string) =>
  useLastAnswer(phrase, useApiInScreen(CACHED_API.SEARCH_TECH_DISCUSSIONS, phrase, productId))
