import { useState } from 'react'
import { getRecords } from '@/api/getRecords'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import { useModal } from '@/components/notices/Modal'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import type { ScreenProps } from '@/navigation/routes'
import { ComplaintConfirmation, ComplaintConfirmationWithSerialNumbers } from './ComplaintConfirmation'
import { ComplaintProductList } from './ComplaintProductList'
import { useComplainableProductsInfiniteData } from './complaints'

/** The beginning of a complaint: which of the purchased goods it is about. */
export const ComplaintProductListPage = ({ navigation }: ScreenProps<'ComplaintProductListPage'>) => {
  const [searchText, setSearchText] = useState('')
  const [chosen, setChosen] = useState<ComplainableProductRecord>()
  const dialog = useModal()
  const purchases = useComplainableProductsInfiniteData(searchText)
  const piecesCount = getRecords(chosen?.serialNumbers).length
  const Confirmation = piecesCount > 1 ? ComplaintConfirmationWithSerialNumbers : ComplaintConfirmation

  const createNewComplaint = (purchase: ComplainableProductRecord) => {
    setChosen(purchase)
    dialog.open()
  }
  const toComplaintForm = (purchase: ComplainableProductRecord) => {
    navigation.navigate('ComplaintForm', purchase)
    dialog.close()
  }

  return (
    <ViewWithBackground>
      <ComplaintProductList
        handle={purchases.handle}
        reading={purchases.reading}
        productData={purchases.read.data}
        isValidating={purchases.isLoadingMore}
        setSize={purchases.read.setSize}
        onPageChange={purchases.showPage}
        newComplaint={createNewComplaint}
        searchText={searchText}
        setSearchText={setSearchText}
      />
      {chosen && piecesCount > 0 && (
        <Confirmation
          data={chosen}
          isVisible={dialog.isVisible}
          close={dialog.close}
          toComplaintForm={toComplaintForm}
        />
      )}
    </ViewWithBackground>
  )
}
