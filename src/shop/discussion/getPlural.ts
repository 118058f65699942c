import { getCountWord } from '@/core/texts'

/** The word "komentář" in the form that goes with the number. */
export const getPlural = (count: number) =>
  count === 0 ? 'Žádné komentáře' : getCountWord(count, 'komentář', 'komentáře', 'komentářů')
