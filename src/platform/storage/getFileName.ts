/** Names come from the shop and may hold folders, which would lead out of the cache directory. */
export const getFileName = (path: string) => path.split(/[\\/]/).findLast((part) => /[^.\s]/.test(part)) ?? 'soubor'
