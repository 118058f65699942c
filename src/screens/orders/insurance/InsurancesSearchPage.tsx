import { useState } from 'react'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import type { ScreenProps } from '@/navigation/routes'
import { SearchInsuranceContracts } from './InsuranceContractsPage'
import { useListProps, useSearchInsurancesData } from './insurances'

export const InsurancesSearchPage = ({ navigation }: ScreenProps<'InsurancesSearch'>) => {
  const [searchText, setSearchText] = useState('')
  const contracts = useSearchInsurancesData(searchText)

  return (
    <ViewWithBackground>
      <SearchInsuranceContracts
        {...useListProps(contracts, navigation)}
        searchText={searchText}
        setSearchText={setSearchText}
        goBack={navigation.goBack}
      />
    </ViewWithBackground>
  )
}
