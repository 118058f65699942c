/** Key-value storage of texts. A key that was never written gives null. */
export type KeyValueStorage = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, text: string): Promise<void>
  removeItem(key: string): Promise<void>
}
