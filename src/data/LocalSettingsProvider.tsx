import { type ReactNode, useEffect, useState } from 'react'
import { createCtx } from '@/core/createCtx'
import { noop } from '@/core/presence'
import { VERSION } from '@/core/system'
import { storeVersion } from '@/platform/services/storeVersion'

export enum UpgradeAppStatusEnum {
  /** Nothing decided yet. */
  Initial,
  /** The store is being asked. */
  Pending,
  /** The store has a newer version. */
  IsNeeded,
  /** No prompt is due. */
  IsDone,
}

type LocalSettings = {
  upgradeAppStatus: UpgradeAppStatusEnum
  setUpgradeAppStatusDone: () => void
  /** Whether contactless pickup of orders is shown. */
  isContactlessActive: boolean
  toggleContactlessActive: () => void
}

const [useLocalSettings, Provider] = createCtx<LocalSettings>()

export { useLocalSettings }

const UPDATE_OPTIONS = { currentVersion: VERSION.number }

const findUpgradeStatus = async () => {
  const answer = VERSION.isDev ? null : await storeVersion.check(UPDATE_OPTIONS)
  return answer?.isNeeded ? UpgradeAppStatusEnum.IsNeeded : UpgradeAppStatusEnum.IsDone
}

/** Settings that live only until the application ends. */
export const LocalSettingsProvider = ({ children }: { children: ReactNode }) => {
  const [upgradeAppStatus, setUpgradeAppStatus] = useState(UpgradeAppStatusEnum.Initial)
  const [isContactlessActive, setIsContactlessActive] = useState(true)

  useEffect(() => {
    const settle = (found: UpgradeAppStatusEnum) =>
      setUpgradeAppStatus((status) => (status === UpgradeAppStatusEnum.Pending ? found : status))

    setUpgradeAppStatus(UpgradeAppStatusEnum.Pending)
    // A store that cannot be asked is no concern of the customer: the status stays pending and no prompt shows.
    findUpgradeStatus().then(settle, noop)
  }, [])

  const settings = {
    upgradeAppStatus,
    setUpgradeAppStatusDone: () => setUpgradeAppStatus(UpgradeAppStatusEnum.IsDone),
    isContactlessActive,
    toggleContactlessActive: () => setIsContactlessActive((isActive) => !isActive),
  }

  return <Provider value={settings}>{children}</Provider>
}
