import { getCountWord } from '@/core/texts'

/** Names so many comments. */
export const getPlural = (count: number) =>
  count === 0 ? 'Žádné komentáře' : getCountWord(count, 'komentář', 'komentáře', 'komentářů')
