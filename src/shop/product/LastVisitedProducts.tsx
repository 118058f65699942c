import { StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { gap } from '@/theme/tokens'
import { MemoLastVisitedProducts } from './MemoLastVisitedProducts'
import { useLastVisitedProducts } from './productData'

/** What the signed-in customer looked at before, at the end of a page. */
export const LastVisitedProducts = () => {
  const items = getRecords(useLastVisitedProducts().data?.items)
  return items.length > 0 && <MemoLastVisitedProducts titleGapLeft items={items} carouselStyle={styles.carousel} />
}

const styles = StyleSheet.create({ carousel: { paddingHorizontal: gap.gap12 } })
