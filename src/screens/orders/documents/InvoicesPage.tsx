import { useState } from 'react'
import type { InvoiceFilter } from '@/api/CACHED_API'
import { useModal } from '@/components/notices/Modal'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import type { ScreenProps } from '@/navigation/routes'
import { FilterChoice } from '../FilterRow'
import { BillsList } from './BillsList'
import { INVOICE_FILTERS, useUserInvoicesInfinite } from './invoices'
import { useShare } from './useShare'

export const InvoicesPage = ({ navigation }: ScreenProps<'UserInvoices'>) => {
  const [filter, setFilter] = useState<InvoiceFilter>('ALL')
  const filterModal = useModal()
  const { shareInvoice, isLoading } = useShare()
  const invoices = useUserInvoicesInfinite(filter)
  const openOrder = (id: string) => navigation.navigate('OrderDetail', { order: { id }, goBackPermitted: true })

  return (
    <ViewWithBackground>
      <BillsList
        handle={invoices.handle}
        reading={invoices.reading}
        isCovered={isLoading}
        items={invoices.items.map((invoice) => ({ ...invoice, onCodePress: shareInvoice, onOrderPress: openOrder }))}
        value={INVOICE_FILTERS[filter].title}
        onSelectPress={filterModal.open}
        pager={invoices.pager}
        setPage={invoices.showPage}
        onLoadMore={invoices.loadMore}
        isValidating={invoices.isLoadingMore}
      />
      <FilterChoice
        modal={filterModal}
        title="Faktury"
        filters={INVOICE_FILTERS}
        selectedId={filter}
        onSelect={setFilter}
      />
    </ViewWithBackground>
  )
}
