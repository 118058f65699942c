import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { PageContainerMultipleSwr } from '@/components/page/PageContainerMultipleSwr'
import { useCompareData, useCompareParamsData } from '@/shop/comparison/comparison'
import { sizes } from '@/theme/tokens'
import { CompareProductsPageHeader } from './CompareProductsPageHeader'
import { normalizeParams } from './compareColumns'
import { EmptyCompares } from './EmptyCompares'
import { StatsColumns } from './StatsColumns'
import { useCompareSelectBoxValues } from './useCompareSelectBoxValues'

/** The page is drawn anew only after so much scrolling. */
const SCROLL_STEP = sizes.device.height / 2

export const UserProductComparePage = () => {
  const { navigate } = useNavigation()
  const list = useCompareData()
  const parameters = useCompareParamsData()
  const products = getRecords(list.data)
  const entries = getRecords(parameters.data)
  const groups = useCompareSelectBoxValues(entries)
  const [onlyDiff, setOnlyDiff] = useState(false)
  const [scrolledSteps, setScrolledSteps] = useState(0)

  return (
    <PageContainerMultipleSwr
      swrObjectList={[{ swr: list }, { swr: parameters }]}
      isForCustomers
      fullscreen
      scrollable={false}
    >
      {products.length > 0 && entries.length > 0 ? (
        <ScrollView
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setScrolledSteps(Math.floor(nativeEvent.contentOffset.y / SCROLL_STEP))}
          contentContainerStyle={styles.content}
        >
          <CompareProductsPageHeader {...groups} />
          <StatsColumns
            columns={normalizeParams(entries, products, onlyDiff, groups.groupId)}
            scrolledBy={scrolledSteps * SCROLL_STEP}
            onlyDiff={onlyDiff}
            toggleDiff={() => setOnlyDiff(!onlyDiff)}
            openProduct={({ id }) => navigate('RootProductDetail', { item: { id } })}
          />
        </ScrollView>
      ) : (
        <EmptyCompares />
      )}
    </PageContainerMultipleSwr>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingTop: 20, paddingBottom: 15 } })
