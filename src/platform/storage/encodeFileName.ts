/** Names come from the shop. Encoded, none of them leads out of the cache directory. */
export const encodeFileName = (name: string) =>
  encodeURIComponent(name).replace(/[!'()*]/g, (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`)
