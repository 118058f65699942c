import type { Context } from 'hono'
import { ShopFailure } from './ShopFailure.ts'

export const answerFailure = (c: Context, failure: unknown) => {
  if (failure instanceof ShopFailure) {
    return c.json({ code: failure.code, message: failure.message }, failure.status)
  }
  console.error(`The local shop failed at ${c.req.method} ${c.req.path}`, failure)
  return c.json({ code: 1030, message: 'Nastala neočekávaná chyba.' }, 500)
}
