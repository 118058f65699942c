import { StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Spacer } from '@/components/layout/Spacer'
import { MemoLastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { useLastVisitedProducts } from '@/shop/product/productData'
import { gap, sizes } from '@/theme/tokens'
import { sectionStyles } from './sectionStyles'

/** What the signed-in customer has looked at. */
export const HomeListFooterComponent = () => {
  const products = getRecords(useLastVisitedProducts().data?.items)
  return (
    <>
      {products.length > 0 && (
        <MemoLastVisitedProducts
          items={products}
          titleGapLeft
          titleStyle={sectionStyles.header}
          carouselStyle={styles.carousel}
        />
      )}
      <Spacer height={sizes.bottomSpace} />
    </>
  )
}

const styles = StyleSheet.create({ carousel: { paddingTop: 0, paddingLeft: gap.gap12 } })
