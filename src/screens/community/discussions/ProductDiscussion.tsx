import { StyleSheet, View } from 'react-native'
import type { PagerInfo } from '@/api/paging'
import type { DiscussionThreadRecord } from '@/api/records/discussion'
import type { ReviewDiscussionRestriction } from '@/api/records/product'
import { Button } from '@/components/buttons/Button'
import { RecordList, type RecordListState } from '@/components/lists/RecordList'
import { Typography } from '@/components/texts/Typography'
import type { DiscussionSubject } from '@/navigation/routes'
import { ProductDiscussionMapper, type ShowComments } from '@/shop/discussion/ProductDiscussionMapper'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap, sizes } from '@/theme/tokens'
import { NothingWritten } from '../NothingWritten'
import { EmptyComments } from '../pictures'
import { DiscussionProductContainer } from './DiscussionProductContainer'

const NoDiscussion = ({ onWrite }: { onWrite?: () => void }) => (
  <NothingWritten
    icon={EmptyComments}
    text="Zatím nikdo nepřispěl do diskuze."
    buttonText="Buďte první!"
    onWrite={onWrite}
  />
)

type ProductDiscussionProps = RecordListState & {
  items: DiscussionThreadRecord[]
  pager?: PagerInfo
  onPageChange: (page: number) => void
  onContentSizeChange?: () => void
  /** The product, or in the magazine the article. */
  product: DiscussionSubject
  discussionRestriction?: ReviewDiscussionRestriction
  /** The alias of the signed-in customer. */
  userAlias?: string | null
  newQuestion: () => void
  showComments: ShowComments
  isInPlimMag?: boolean
}

/** All threads of a product or an article, page by page. */
export const ProductDiscussion = ({
  pager,
  onPageChange,
  product,
  discussionRestriction,
  userAlias,
  newQuestion,
  showComments,
  isInPlimMag = false,
  ...list
}: ProductDiscussionProps) => {
  const isLoggedIn = useIsLoggedIn()
  const isOpen = isInPlimMag || discussionRestriction === 'ALLOW'
  const header = isInPlimMag ? undefined : <DiscussionProductContainer product={product} />

  if (discussionRestriction === 'DENY') {
    return <NoDiscussion />
  }
  return (
    <RecordList
      {...list}
      isForAll
      renderItem={({ item }) => (
        <ProductDiscussionMapper
          data={item}
          userAlias={userAlias}
          isInPlimMag={isInPlimMag}
          showComments={showComments}
        />
      )}
      ListHeaderComponent={header}
      empty={
        <>
          <View style={styles.inset}>{header}</View>
          <NoDiscussion onWrite={isOpen ? newQuestion : undefined} />
        </>
      }
      paging={{ pager, onPageChange, isInPlimMag }}
      end={
        isInPlimMag &&
        isLoggedIn && (
          <View style={styles.end}>
            <Typography semibold role="heading">
              Máš něco na srdci? Napiš to!
            </Typography>
            <Button status="PLIMMAG_OUTLINED" onPress={newQuestion}>
              Zeptat se v diskuzi
            </Button>
          </View>
        )
      }
      testID="testIDDiscussionList"
    />
  )
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: sizes.screenHorizontalPadding },
  end: { gap: gap.gap12, marginTop: gap.gap16 },
})
