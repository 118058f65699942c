import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { PickupPoint } from '@/api/records/delivery'
import { Button, ButtonStatus } from '@/components/buttons/Button'
import { RecordBoundary } from '@/components/page/boundaries'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import { Typography } from '@/components/texts/Typography'
import { getObjectsWithUniqueIds } from '@/core/lists'
import type { ActionResult } from '@/core/results'
import { createKeyExtractor } from '@/platform/views/createKeyExtractor'
import { PlainCell } from '@/platform/views/plain'
import { RestWhenCovered } from '@/platform/views/RestWhenCovered'
import { useCartCount } from '@/shop/cart/useCart'
import { gap, sizes } from '@/theme/tokens'
import { getPickupPointCard, MemoPickupPointsCard } from './PickupPointsCard'
import { PickupPointsCardSkeleton } from './skeletons'

const keyExtractor = createKeyExtractor(({ id }: PickupPoint) => id)

export type PickUpPointsListProps = {
  data: readonly PickupPoint[]
  /** Loads the next page; left out on the last one. */
  onEndReached?: () => Promise<ActionResult>
  /** Another list is on its way. */
  isValidating?: boolean
  onPressPickupPoint: (id: string) => void
  onSelectPickupPoint: (id: string) => void
}

export const PickUpPointsList = ({
  data,
  onEndReached,
  isValidating = false,
  onPressPickupPoint,
  onSelectPickupPoint,
}: PickUpPointsListProps) => {
  // A point can come again on a later page.
  const points = getObjectsWithUniqueIds(data)
  const { cartItemsCount } = useCartCount()
  const [failedLength, setFailedLength] = useState<number>()

  const loadNextPage = async () => {
    setFailedLength(undefined)
    const result = await onEndReached?.()
    if (result?.ok === false) setFailedLength(points.length)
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
        // A list for another place or network starts at its top.
        key={points[0]?.id}
        data={points}
        keyExtractor={keyExtractor}
        CellRendererComponent={PlainCell}
        renderItem={({ item }) => (
          <RecordBoundary>
            <MemoPickupPointsCard
              {...getPickupPointCard(item, cartItemsCount > 0)}
              onPress={onPressPickupPoint}
              onSelectPickupPoint={onSelectPickupPoint}
            />
          </RecordBoundary>
        )}
        // While it loads another list, the store refuses the next page. `FlashList` reports the end again once that
        // list is there.
        onEndReached={onEndReached && !isValidating ? loadNextPage : undefined}
        onEndReachedThreshold={0.9}
        ListFooterComponent={onEndReached ? nextPage : null}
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
