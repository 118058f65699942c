import { createCtx } from '@/core/createCtx'

/** Shows the error page in place of the application. */
const [useGlobalError, GlobalErrorProvider] = createCtx<() => void>()

export { GlobalErrorProvider, useGlobalError }
