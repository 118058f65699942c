import { sleep } from './presence'

/** What a store action answers. */
export type ActionResult = { ok: true } | { ok: false; error: string | null }

export const SuccessEmptyResult = { ok: true } as const satisfies ActionResult
export const FailEmptyResult = { ok: false, error: null } as const satisfies ActionResult

export enum PromiseStatus {
  SUCCESS = 'SUCCESS',
  FAIL = 'FAIL',
}

/** For a customer who has left: `Popup` shows no empty text. */
export const UNHEARD = { status: PromiseStatus.FAIL, error: '' } as const satisfies StatusResult

/** Another name for `PromiseStatus`, used in tables of ready-made results. */
export const RESPONSE_STATUS = PromiseStatus

/** What a hook that changes data of the server answers; a success may carry fields of its own. */
export type StatusResult<Fields extends object = object> =
  ({ status: PromiseStatus.SUCCESS } & Fields) | { status: PromiseStatus.FAIL; error: string }

export type DataResult<T> = { data: T; error: null } | { data: null; error: string }

const FAILED_RESULTS = {
  Empty: { data: null, error: 'Prázdné.' },
  Invalid: { data: null, error: 'Invalidní požadavek na získání dat.' },
  Update: { data: null, error: 'Chyba při aktualizaci dat.' },
  Add: { data: null, error: 'Chyba při přidávání.' },
  Remove: { data: null, error: 'Chyba při odebírání produktu.' },
} satisfies Record<string, DataResult<never>>

export { FAILED_RESULTS as Error }

export const handleResponse = <Fields extends object>(
  result: StatusResult<Fields>,
  onSuccess: () => void,
  onFailure: (error: string) => void,
) => {
  if (result.status === PromiseStatus.SUCCESS) {
    onSuccess()
  } else {
    onFailure(result.error)
  }
}

/**
 * Plays a call to the server where a story shows a screen that expects one. The second parameter is there because a screen
 * may pass one to its callback.
 */
export const fakeApiCall = async <T>(data: T, _ignored?: unknown, delay = 1000) => {
  await sleep(delay)
  return { data }
}

export const prepareFakeData =
  <T>(data: T, delay?: number) =>
  () =>
    fakeApiCall(data, undefined, delay)
