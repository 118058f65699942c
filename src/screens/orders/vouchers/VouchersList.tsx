import { StyleSheet } from 'react-native'
import type { PagerInfo } from '@/api/paging'
import type { VoucherRecord } from '@/api/records/afterSales'
import { RecordList, type RecordListState } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import { gap } from '@/theme/tokens'
import { FilterRow } from '../FilterRow'
import { IconEmptyVouchers } from '../pictures'
import { VoucherContainer } from './VoucherContainer'

type VouchersListProps = Pick<RecordListState, 'reading'> & {
  items: VoucherRecord[]
  /** The title of the chosen filter. */
  selectedFlag: string
  onSelectPress: () => void
  onOrderPress: (orderId: string) => void
  pager?: PagerInfo
  onPageChange: (page: number) => void
  isValidating: boolean
  voucherListHandle: RecordListState['handle']
}

export const VouchersList = ({
  items,
  selectedFlag,
  onSelectPress,
  onOrderPress,
  pager,
  onPageChange,
  isValidating,
  voucherListHandle,
  reading,
}: VouchersListProps) => (
  <>
    <FilterRow title={selectedFlag} onPress={onSelectPress} testID="testIDSwitchVoucherButton" />
    <RecordList
      handle={voucherListHandle}
      reading={reading}
      items={items}
      keyExtractor={keyExtractor}
      renderItem={({ item }) => <VoucherContainer item={item} onOrderPress={onOrderPress} />}
      style={styles.vouchers}
      empty={<Empty title="Nemáte žádné kupóny" icon={IconEmptyVouchers} action="home" />}
      paging={{ pager, onPageChange, isLoadingMore: isValidating }}
    />
  </>
)

/** Several vouchers can lack their code, so the index is a part of the key. */
const keyExtractor = ({ emissionId, code }: VoucherRecord, index: number) => `${emissionId} ${code} ${index}`

const styles = StyleSheet.create({ vouchers: { gap: gap.gap16 } })
