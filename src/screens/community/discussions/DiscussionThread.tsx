import { FlashList } from '@shopify/flash-list'
import { StyleSheet } from 'react-native'
import type { DiscussionPostRecord } from '@/api/records/discussion'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { getCountWord } from '@/core/texts'
import type { DiscussionSubject } from '@/navigation/routes'
import { createKeyExtractor } from '@/platform/views/createKeyExtractor'
import { PlainCell } from '@/platform/views/plain'
import { RestWhenCovered } from '@/platform/views/RestWhenCovered'
import { gap, sizes } from '@/theme/tokens'
import { CommentReactionButtons, type PostActions, type ThreadLook } from './CommentReactionButtons'
import { CommentReactionMapper, listReplies } from './CommentReactionMapper'
import { DiscussionProductContainer } from './DiscussionProductContainer'
import { DiscussionThreadParent } from './DiscussionThreadParent'

const keyExtractor = createKeyExtractor(({ post }: { post: DiscussionPostRecord }) => post.id)

type DiscussionThreadProps = PostActions &
  ThreadLook & {
    /** The opening post. */
    data: DiscussionPostRecord
    navigationData: { product: DiscussionSubject; rowsCount: number }
  }

/** A thread with all its replies. There can be hundreds, so the tree is drawn as a list. */
export const DiscussionThread = ({ data, navigationData: { product, rowsCount }, ...look }: DiscussionThreadProps) => (
  <RestWhenCovered>
    <FlashList
      data={listReplies(data)}
      keyExtractor={keyExtractor}
      CellRendererComponent={PlainCell}
      renderItem={({ item }) => (
        <RecordBoundary>
          <CommentReactionMapper {...item} {...look} />
        </RecordBoundary>
      )}
      ListHeaderComponent={
        <>
          <DiscussionProductContainer product={product} isInPlimMag={look.isInPlimMag} />
          <DiscussionThreadParent discussionThread={data} isInPlimMag={look.isInPlimMag} />
          {!data.disabled && <CommentReactionButtons {...look} post={data} level="thread" />}
          <Typography semibold header role="heading" marginTop={gap.gap20}>
            {`${rowsCount} ${getCountWord(rowsCount, 'reakce', 'reakce', 'reakcí')}`}
          </Typography>
        </>
      }
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      testID="testIDDiscussionThread"
    />
  </RestWhenCovered>
)

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
})
