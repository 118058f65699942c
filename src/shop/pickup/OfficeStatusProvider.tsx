import { type PropsWithChildren, useState } from 'react'
import { createCtx } from '@/core/createCtx'
import { EMPTY_ARRAY } from '@/core/lists'

type OfficeStatus = {
  deactivatedIdList: string[]
  setIdStatus: (id: string, deactivate: boolean) => void
  activateAll: () => void
  toggle: (id: string) => void
  isActive: (id: string) => boolean
}

const [useOfficeStatus, Provider] = createCtx<OfficeStatus>()

export { useOfficeStatus }

export const prepareDeactivateIdSetter = (id: string, deactivate: boolean) => (ids: string[]) =>
  deactivate ? [...ids, id] : ids.filter((known) => known !== id)

/** Which groups of stores are switched off, as long as the application runs. Only `useOffice` asks, which is unused so far. */
export const OfficeStatusProvider = ({ children }: PropsWithChildren) => {
  const [deactivatedIdList, setDeactivatedIdList] = useState<string[]>(EMPTY_ARRAY)

  const value: OfficeStatus = {
    deactivatedIdList,
    setIdStatus: (id, deactivate) => setDeactivatedIdList(prepareDeactivateIdSetter(id, deactivate)),
    activateAll: () => setDeactivatedIdList(EMPTY_ARRAY),
    toggle: (id) => setDeactivatedIdList((ids) => prepareDeactivateIdSetter(id, !ids.includes(id))(ids)),
    isActive: (id) => !deactivatedIdList.includes(id),
  }
  return <Provider value={value}>{children}</Provider>
}
