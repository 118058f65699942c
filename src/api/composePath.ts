import type { Endpoint } from './records/contract'

type ParamNames<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParamNames<`/${Rest}`>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never

export type PathParams<Key extends Endpoint> = Record<ParamNames<Key>, string | number>

/**
 * The endpoint's path after the version. Each parameter fills exactly one segment, whatever it contains. Never pass "." or
 * "..": in an address they mean folders, even when they are encoded.
 */
export const composePath = <Key extends Endpoint>(endpoint: Key, params: PathParams<Key>) =>
  endpoint
    .slice(endpoint.indexOf('/') + 1)
    .replace(/:(\w+)/g, (_, name: keyof PathParams<Key>) => encodeURIComponent(params[name]))

/** Like `composePath`, for an endpoint with one parameter at most. */
export const getPath = (endpoint: Endpoint, id: string | number = '') =>
  endpoint.slice(endpoint.indexOf('/') + 1).replace(/:\w+/, encodeURIComponent(id))

export const getVersion = (endpoint: Endpoint) => endpoint.slice(endpoint.indexOf(' ') + 1, endpoint.indexOf('/'))

/** Matches the addresses of an endpoint from the version on, and those below them: `invoice/unpaid` belongs to `invoice`. */
export const getAddressPattern = (endpoint: Endpoint) =>
  `${endpoint.slice(endpoint.indexOf(' ') + 1).replace(/:\w+/g, '[^/?]+')}(?:[/?]|$)`
