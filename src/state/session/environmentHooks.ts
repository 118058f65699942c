import { useStore } from '../store/useStore'

export const useEnvironmentType = () => useStore((state) => state.environment.type)
export const useEnvironmentUrl = () => useStore((state) => state.environment.url)
export const useSetEnvironment = () => useStore((state) => state.environment.setEnvironment)
export const useOptionalVersion = () => useStore((state) => state.optionalVersion)
export const useSetOptionalVersion = () => useStore((state) => state.setOptionalVersion)
