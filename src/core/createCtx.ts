import { createContext, useContext } from 'react'

/** Makes a context without a default: reading it outside its provider is a programming error and fails at once. */
export const createCtx = <T>() => {
  const Context = createContext<T | undefined>(undefined)

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each context, while modules load
  const useCtx = () => {
    const value = useContext(Context)
    if (!value) {
      throw new Error('useCtx must be inside a Provider with a value')
    }
    return value
  }

  return [useCtx, Context.Provider] as const
}
