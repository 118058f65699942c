import { getRecords } from '@/api/getRecords'
import { EnvType } from '@/core/environments'
import { VERSION } from '@/core/system'
import { useUserDataInContext } from '@/data/userData'
import { useEnvironmentType } from '@/state/session/environmentHooks'

const STAFF_PRIVILEGE = 'ROZŠÍŘENÉ NÁSTROJE NA WEBU'
const TESTS = [EnvType.TEST1, EnvType.TEST2, EnvType.TEST3]

const useIsStaff = () => getRecords(useUserDataInContext().data?.privileges).includes(STAFF_PRIVILEGE) || VERSION.isDev

export const useShouldShowStaffPanel = () => {
  const isStaff = useIsStaff()
  return useEnvironmentType() !== EnvType.PRODUCTION || isStaff
}

export const useMayChangeVersion = () => {
  const isStaff = useIsStaff()
  return TESTS.includes(useEnvironmentType()) || isStaff
}
