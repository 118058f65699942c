import type { ScreenProps } from '@/navigation/routes'
import { InsuranceContractsPage } from './InsuranceContractsPage'
import { useInsuranceContracts, useListProps } from './insurances'

export const InsurancesPage = ({ navigation }: ScreenProps<'Insurances'>) => (
  <InsuranceContractsPage {...useListProps(useInsuranceContracts(), navigation)} />
)
