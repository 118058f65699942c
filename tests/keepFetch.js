// Kept from the preset of Jest, which replaces these by a native module that reaches no network.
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
