export type HttpMetric = {
  setHttpResponseCode(code: number | null): void
  setResponseContentType(contentType: string | null): void
  stop(): Promise<void>
}

export type StartHttpMetric = (url: string, method: string) => Promise<HttpMetric>
