/** Names so many comments. */
export const getPlural = (count: number) => {
  if (count === 0) {
    return 'Žádné komentáře'
  }
  if (count === 1) {
    return 'komentář'
  }
  return count < 5 ? 'komentáře' : 'komentářů'
}
