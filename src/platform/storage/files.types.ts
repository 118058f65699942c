export type Files = {
  /** Writes a file into the cache directory, over an older one of that name, and gives its address. */
  writeToCache(fileName: string, base64: string): Promise<string>
  /** Hands a file to the share sheet and resolves when that closes. */
  share(uri: string, mimeType: string): Promise<void>
  /** Fetches a file from the web into the cache directory and gives its address there. */
  download(url: string, fileName: string): Promise<string>
  /** Deletes each PDF that was written or fetched: they belong to the customer who is leaving. */
  deleteDocuments(): Promise<void>
}
