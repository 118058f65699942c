import { StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { MemoLastVisitedProducts } from '@/shop/product/MemoLastVisitedProducts'
import { useLastVisitedProducts } from '@/shop/product/productData'
import { gap } from '@/theme/tokens'

export const LastVisitedProducts = () => {
  const items = getRecords(useLastVisitedProducts().data?.items)
  return items.length > 0 && <MemoLastVisitedProducts titleGapLeft items={items} carouselStyle={styles.carousel} />
}

const styles = StyleSheet.create({ carousel: { paddingHorizontal: gap.gap12 } })
