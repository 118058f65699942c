import type { PhoneSystem } from './playedSystem.types'
import { settingValues } from './settingValues'

const STORAGE_KEY = 'ryxPhone.system'

const isPhoneSystem = (value: unknown): value is PhoneSystem => value === 'ios' || value === 'android'

const choosePhone = (): PhoneSystem => {
  const wished = new URLSearchParams(location.search).get('phone')
  if (isPhoneSystem(wished)) {
    // Kept, because the address loses its query as soon as the customer moves on.
    localStorage.setItem(STORAGE_KEY, wished)
    return wished
  }
  const kept = localStorage.getItem(STORAGE_KEY)
  if (isPhoneSystem(kept)) return kept
  return isPhoneSystem(settingValues.RYX_PHONE) ? settingValues.RYX_PHONE : 'android'
}

/** The phone that the browser build plays: `?phone=ios` chooses, else the last choice, else the build's setting. */
export const playedSystem = choosePhone()
