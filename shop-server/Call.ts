import type { z } from 'zod'
import type { AnswerOf, BodyOf, Endpoint } from '@/api/records/contract'
import type { Account, Belongings, Environment, Session } from './Environment.ts'
import { badRequest, signedOut } from './ShopFailure.ts'

export type CallContext = {
  environment: Environment
  /** Changed by those endpoints that sign in or out. */
  session: Session
  /** The signed-in customer; a guest's call ends here with 401. */
  readonly customer: Account
  /** The customer's, else the guest's. */
  readonly belongings: Belongings
  headers: Headers
  query: URLSearchParams
  param: (name: string) => string
  readForm: () => Promise<FormData>
}

/** One request as an endpoint sees it. */
export type Call<Body = unknown> = CallContext & {
  /** Refuses a body of another shape. Written as a method, so that an endpoint may ask for a part of its body only. */
  read(schema: z.ZodType<Body>): Body
}

export type Endpoints = {
  [Key in Endpoint]?: (call: Call<BodyOf<Key>>) => AnswerOf<Key> | Response | Promise<AnswerOf<Key>>
}

const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    throw badRequest('Tělo požadavku není platný JSON.')
  }
}

export const readJson = <Body>(text: string, schema: z.ZodType<Body>) => {
  const result = schema.safeParse(parseJson(text))
  if (!result.success) {
    const [issue] = result.error.issues
    throw badRequest(`Neplatný požadavek: ${issue?.path.join('.')} ${issue?.message}`)
  }
  return result.data
}

type CallParts = Omit<CallContext, 'customer' | 'belongings'>

export const createCall = (
  { environment, session, headers, query, param, readForm }: CallParts,
  text: string,
): Call => ({
  environment,
  session,
  headers,
  query,
  param,
  readForm,
  get customer() {
    if (!this.session.account) {
      throw signedOut()
    }
    return this.session.account
  },
  get belongings() {
    return this.session.account ?? this.session.guest
  },
  read: (schema) => readJson(text, schema),
})
