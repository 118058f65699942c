import type { ReactElement } from 'react'
import { mergeInfiniteData, type PagedResponse } from '@/api/paging'
import type { InsuranceContractRecord } from '@/api/records/afterSales'
import { RecordList, type RecordListState } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import { increment } from '@/core/presence'
import type { PagedReadHandle } from '@/data/reading/useInfiniteApi'
import { IconInvoice } from '../pictures'
import { SearchField } from '../SearchField'
import { InsuranceContract, type InsuranceContractHandlers } from './InsuranceContract'
import { INSURANCES_PAGE_SIZE } from './insurances'

type ContractsPage = PagedResponse<InsuranceContractRecord>

type InsuranceContractsPageProps = InsuranceContractHandlers &
  Pick<RecordListState, 'reading'> & {
    pagedRead: Pick<PagedReadHandle<ContractsPage>, 'data' | 'isValidating' | 'setSize'>
    contractListHandle: RecordListState['handle']
    isPagerVisible: boolean
    onPageChange: (page: number) => void
    /** What an empty list says. */
    empty?: ReactElement
  }

export const InsuranceContractsPage = ({
  pagedRead: { data, isValidating, setSize },
  contractListHandle,
  isPagerVisible,
  onPageChange,
  productDetailHandler,
  orderDetailHandler,
  reading,
  empty,
}: InsuranceContractsPageProps) => {
  const list = mergeInfiniteData(data)
  return (
    <RecordList
      handle={contractListHandle}
      reading={reading}
      items={list?.items ?? []}
      renderItem={({ item }) => (
        <InsuranceContract
          insuranceInfo={item}
          productDetailHandler={productDetailHandler}
          orderDetailHandler={orderDetailHandler}
        />
      )}
      empty={empty ?? <Empty title="Nemáte žádné pojistné smlouvy" icon={IconInvoice} action="home" />}
      paging={{
        pager: isPagerVisible ? list?.pager : undefined,
        onPageChange,
        onLoadMore: () => void setSize(increment),
        isLoadingMore: isValidating,
        loadMoreCount: INSURANCES_PAGE_SIZE,
      }}
    />
  )
}

type SearchInsuranceContractsProps = Omit<InsuranceContractsPageProps, 'empty'> & {
  searchText: string
  setSearchText: (text: string) => void
  goBack: () => void
}

export const SearchInsuranceContracts = ({
  searchText,
  setSearchText,
  goBack,
  ...list
}: SearchInsuranceContractsProps) => (
  <>
    <SearchField placeholder="číslo smlouvy, produkt" onSearchChange={setSearchText} />
    {searchText !== '' && (
      <InsuranceContractsPage {...list} empty={<InsuranceSearchEmptyComponent onPress={goBack} />} />
    )}
  </>
)

export const InsuranceSearchEmptyComponent = ({ onPress }: { onPress: () => void }) => (
  <Empty title="Nic jsme nenašli" icon={IconInvoice} action={{ title: 'Zobrazit všechny pojistné smlouvy', onPress }} />
)
