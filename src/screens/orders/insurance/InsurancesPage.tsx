import type { ScreenProps } from '@/navigation/routes'
import { InsuranceContractsPage } from './InsuranceContractsPage'
import { getListProps, useInsuranceContracts } from './insurances'

export const InsurancesPage = ({ navigation }: ScreenProps<'Insurances'>) => (
  <InsuranceContractsPage {...getListProps(useInsuranceContracts(), navigation)} />
)
