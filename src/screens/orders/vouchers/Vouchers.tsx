import { useState } from 'react'
import type { VoucherFlag } from '@/api/CACHED_API'
import { useModal } from '@/components/notices/Modal'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import type { ScreenProps } from '@/navigation/routes'
import { FilterChoice } from '../FilterRow'
import { VouchersList } from './VouchersList'
import { useVoucherList, VOUCHER_FILTERS } from './voucherList'

/** The discount codes, gift certificates and partners' vouchers that the customer has received. */
export const Vouchers = ({ navigation }: ScreenProps<'Vouchers'>) => {
  const [filter, setFilter] = useState<VoucherFlag>('ALL')
  const filterModal = useModal()
  const vouchers = useVoucherList(filter)

  return (
    <ViewWithBackground>
      <VouchersList
        reading={vouchers.reading}
        voucherListHandle={vouchers.handle}
        items={vouchers.items}
        selectedFlag={VOUCHER_FILTERS[filter].title}
        onSelectPress={filterModal.open}
        onOrderPress={(id) => navigation.navigate('OrderDetail', { order: { id }, goBackPermitted: true })}
        pager={vouchers.pager}
        onPageChange={vouchers.showPage}
        isValidating={vouchers.isLoadingMore}
      />
      <FilterChoice
        modal={filterModal}
        title="Kupóny"
        filters={VOUCHER_FILTERS}
        selectedId={filter}
        onSelect={setFilter}
      />
    </ViewWithBackground>
  )
}
