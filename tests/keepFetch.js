// The preset puts a native module without network in place of these.
globalThis.nodeNetwork = {
  fetch,
  Headers,
  Request,
  Response,
  FormData,
  Blob,
  File,
  AbortSignal,
  AbortController,
}
