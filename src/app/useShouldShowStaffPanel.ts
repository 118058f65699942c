import { EnvType } from '@/core/environments'
import { VERSION } from '@/core/system'
import { useUserDataInContext } from '@/data/userData'
import { useEnvironmentType } from '@/state/session/environmentHooks'

const STAFF_PRIVILEGE = 'ROZŠÍŘENÉ NÁSTROJE NA WEBU'

export const useShouldShowStaffPanel = () => {
  const isProduction = useEnvironmentType() === EnvType.PRODUCTION
  const isStaff = useUserDataInContext().data?.privileges?.includes(STAFF_PRIVILEGE) ?? false
  return !isProduction || isStaff || VERSION.isDev
}
