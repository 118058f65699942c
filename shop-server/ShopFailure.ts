import type { Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'

/** A refusal. Every handler may throw it, and `answerFailure` sends it as `{ code, message }`. */
export class ShopFailure extends Error {
  readonly status: ContentfulStatusCode
  readonly code: number

  constructor(status: ContentfulStatusCode, code: number, message: string) {
    super(message)
    this.status = status
    this.code = code
  }
}

const UNEXPECTED = 1030

export const badRequest = (message = 'Neplatný požadavek.') => new ShopFailure(400, UNEXPECTED, message)
export const notFound = (message = 'Požadovaná položka neexistuje.') => new ShopFailure(404, UNEXPECTED, message)
export const signedOut = () => new ShopFailure(401, 1000, 'Identita není aktivní.')

export const answerFailure = (c: Context, failure: unknown) => {
  if (failure instanceof ShopFailure) {
    return c.json({ code: failure.code, message: failure.message }, failure.status)
  }
  console.error(`The local shop failed at ${c.req.method} ${c.req.path}`, failure)
  return c.json({ code: UNEXPECTED, message: 'Nastala neočekávaná chyba.' }, 500)
}
