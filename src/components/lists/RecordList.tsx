import { type ReactNode, type Ref, useLayoutEffect, useState } from 'react'
import {
  FlatList,
  type FlatListProps,
  type ListRenderItem,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { MovingView } from '@/platform/motion/motion'
import { gap, sizes } from '@/theme/tokens'
import { RecordBoundary } from '../page/boundaries'
import { LoadingLayout } from '../page/LoadingLayout'
import { PageContainer } from '../page/PageContainer'
import type { PageError, Read } from '../page/pageErrors'
import { PagerFooter, type PagerFooterProps } from './Pager'

export type RecordListReading = {
  /** What the rows answer, such as a filter. With another question, the list begins at its top. */
  question: string
  read: Read
  failure?: PageError
  isLoading: boolean
  /** The former rows are still shown while the chosen page loads. */
  isOutdated: boolean
}

export type RecordListState = {
  /** From `useRecordList`, which scrolls to the top for each new page. */
  handle?: Ref<FlatList>
  /** From `useRecordList`. Without it, the items are taken for complete. */
  reading?: RecordListReading
  /** Hides the rows for a while; they keep their place. */
  isCovered?: boolean
}

type RecordListProps<Item> = RecordListState &
  Pick<
    FlatListProps<Item>,
    | 'keyExtractor'
    | 'numColumns'
    | 'ListHeaderComponent'
    | 'initialNumToRender'
    | 'maxToRenderPerBatch'
    | 'onContentSizeChange'
    | 'onRefresh'
    | 'refreshing'
    | 'testID'
  > & {
    items: Item[]
    renderItem: ListRenderItem<Item>
    /** What an empty list says. */
    empty: ReactNode
    paging: PagerFooterProps
    /** Stands below the pager. */
    end?: ReactNode
    /** Guests see the list, too. Otherwise they are asked to sign in. */
    isForAll?: boolean
    style?: StyleProp<ViewStyle>
  }

/** In heights of the list: enough to draw all rows of a page, because the pager appears only after the last one. */
const WINDOW = 41

/** Drawn with the last row, so it tells when all rows are there. */
const EndMark = ({ setDrawn }: { setDrawn: (isDrawn: boolean) => void }) => {
  useLayoutEffect(() => {
    setDrawn(true)
    return () => setDrawn(false)
  }, [setDrawn])
  return null
}

/** A paged list of an account page. What the page shows above it stays while the rows are read. */
export const RecordList = <Item,>({
  handle,
  renderItem,
  reading,
  isCovered = false,
  items,
  empty,
  paging,
  end,
  isForAll = false,
  style,
  ...list
}: RecordListProps<Item>) => {
  const isOutdated = reading?.isOutdated
  const [isDrawn, setDrawn] = useState(false)
  const content =
    items.length > 0 ? (
      <MovingView motion="dim" style={[styles.fill, isOutdated && styles.outdated]} aria-busy={isOutdated}>
        <FlatList
          {...list}
          key={reading?.question}
          ref={handle}
          renderItem={(row) => (
            <>
              <RecordBoundary>{renderItem(row)}</RecordBoundary>
              {row.index === items.length - 1 && <EndMark setDrawn={setDrawn} />}
            </>
          )}
          data={items}
          windowSize={WINDOW}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.rows, style]}
          ListFooterComponent={
            // The pager comes last: rows drawn later would push it away from the finger.
            isDrawn ? (
              <>
                <PagerFooter {...paging} style={styles.pager} />
                {end}
              </>
            ) : undefined
          }
        />
      </MovingView>
    ) : (
      empty
    )

  return (
    <View style={styles.fill}>
      <View style={[styles.fill, isCovered && styles.covered]} aria-hidden={isCovered}>
        {reading ? (
          <PageContainer
            swr={reading.read}
            errors={reading.failure && [reading.failure]}
            isLoading={reading.isLoading}
            isForCustomers={!isForAll}
            fullscreen
            scrollable={false}
            animate={false}
          >
            {content}
          </PageContainer>
        ) : (
          content
        )}
      </View>
      {isCovered && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingLayout hasDelay={false} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, opacity: 1 },
  outdated: { opacity: 0.5, pointerEvents: 'none' },
  covered: { opacity: 0, pointerEvents: 'none' },
  rows: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
  pager: { marginTop: gap.gap16 },
})
