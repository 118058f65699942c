import { useNavigation } from '@react-navigation/native'
import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { PickupPoint } from '@/api/records/delivery'
import { Button, ButtonStatus } from '@/components/buttons/Button'
import { RecordBoundary } from '@/components/page/boundaries'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import { Typography } from '@/components/texts/Typography'
import { EMPTY_ARRAY } from '@/core/lists'
import { PlainCell } from '@/platform/drawing/plain'
import { RestWhenCovered } from '@/platform/drawing/RestWhenCovered'
import { useCartCount } from '@/shop/cart/useCart'
import { getPickupPointCard, MemoPickupPointsCard } from '@/shop/pickup/PickupPointsCard'
import { PickupPointsCardSkeleton } from '@/shop/pickup/skeletons'
import {
  usePickupPointsData,
  usePickupPointsIsValidating,
  usePickupPointsLoadMore,
  usePickupPointsPager,
} from '@/state/delivery/pickupPointHooks'
import { gap, sizes } from '@/theme/tokens'
import { usePickHere } from './usePickHere'

/** A point can come again on a later page. */
export const getObjectsWithUniqueIds = <Item extends { id: string }>(list: readonly Item[]) => {
  const ids = new Set<string>()
  return list.filter(({ id }) => {
    const isNew = !!id && !ids.has(id)
    ids.add(id)
    return isNew
  })
}

const keyExtractor = ({ id }: PickupPoint) => id

export const PickUpPointsList = () => {
  const navigation = useNavigation()
  const pickHere = usePickHere()
  const points = getObjectsWithUniqueIds(usePickupPointsData() ?? EMPTY_ARRAY)
  const pager = usePickupPointsPager()
  const loadMore = usePickupPointsLoadMore()
  const isLoading = usePickupPointsIsValidating()
  const { cartItemsCount } = useCartCount()
  const hasMore = !!pager && pager.page < pager.pagesTotal
  const [failedLength, setFailedLength] = useState<number>()

  const loadNextPage = async () => {
    setFailedLength(undefined)
    const { ok } = await loadMore()
    if (!ok) setFailedLength(points.length)
  }

  const nextPage =
    failedLength === points.length ? (
      <Button status={ButtonStatus.OUTLINED} onPress={loadNextPage}>
        {TRY_AGAIN}
      </Button>
    ) : (
      <PickupPointsCardSkeleton />
    )

  return (
    <RestWhenCovered>
      <FlashList
        // Another place or network is another list, which begins at its top.
        key={points[0]?.id}
        data={points}
        keyExtractor={keyExtractor}
        CellRendererComponent={PlainCell}
        renderItem={({ item }) => (
          <RecordBoundary>
            <MemoPickupPointsCard
              {...getPickupPointCard(item, cartItemsCount > 0)}
              onPress={(id) => navigation.navigate('RootOfficeDetail', { id, isShowSelection: true })}
              onSelectPickupPoint={pickHere}
            />
          </RecordBoundary>
        )}
        // The store refuses a page while it loads another list. The end is reported again when that has come.
        onEndReached={hasMore && !isLoading ? loadNextPage : undefined}
        onEndReachedThreshold={0.9}
        ListFooterComponent={hasMore ? nextPage : null}
        ListEmptyComponent={
          <Typography center marginVertical={gap.gap40}>
            Nenašli jsme žádné výdejní místo.
          </Typography>
        }
        contentContainerStyle={styles.content}
        testID="testIDPickupPointsList"
      />
    </RestWhenCovered>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
})
