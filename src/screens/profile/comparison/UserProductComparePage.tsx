import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { CompareParamsGroup } from '@/api/records/comparison'
import { PageContainerMultipleSwr } from '@/components/page/PageContainerMultipleSwr'
import { useCompareData, useCompareParamsData } from '@/shop/comparison/comparison'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { CompareProductsPageHeader } from './CompareProductsPageHeader'
import { ALL_PRODUCTS, getCurrentParams, getGroupOptions, normalizeParams } from './compareColumns'
import { EmptyCompares } from './EmptyCompares'
import { StatsColumns } from './StatsColumns'

/** How many pixels the customer scrolls before the page is drawn anew. */
const SCROLL_STEP = 300

/** The choice of a product group. When the last product of the chosen group is removed, all products are shown. */
const useCompareSelectBoxValues = (entries: CompareParamsGroup[]) => {
  const [groupId, setGroupId] = useState(ALL_PRODUCTS)
  if (groupId !== ALL_PRODUCTS && !getCurrentParams(entries, groupId)) {
    setGroupId(ALL_PRODUCTS)
  }
  return { items: getGroupOptions(entries), groupId, onValueChange: setGroupId }
}

const useCompareDifference = () => {
  const [onlyDiff, setOnlyDiff] = useState(false)
  return { onlyDiff, toggleDiff: () => setOnlyDiff(!onlyDiff) }
}

export const UserProductComparePage = () => {
  const openProduct = useOpenProduct()
  const list = useCompareData()
  const parameters = useCompareParamsData()
  const products = getRecords(list.data)
  const entries = getRecords(parameters.data)
  const groups = useCompareSelectBoxValues(entries)
  const { onlyDiff, toggleDiff } = useCompareDifference()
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
            toggleDiff={toggleDiff}
            openProduct={openProduct}
          />
        </ScrollView>
      ) : (
        <EmptyCompares />
      )}
    </PageContainerMultipleSwr>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingTop: 20, paddingBottom: 15 } })
