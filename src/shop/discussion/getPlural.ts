import { getCountWord } from '@/core/texts'

/** The number of comments in words. */
export const getPlural = (count: number) =>
  count === 0 ? 'Žádné komentáře' : getCountWord(count, 'komentář', 'komentáře', 'komentářů')
