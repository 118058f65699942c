import { FlashList } from '@shopify/flash-list'
import { StyleSheet } from 'react-native'
import type { DiscussionPostRecord } from '@/api/records/discussion'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import type { DiscussionSubject } from '@/navigation/routes'
import { PlainCell } from '@/platform/drawing/plain'
import { RestWhenCovered } from '@/platform/drawing/RestWhenCovered'
import { gap, sizes } from '@/theme/tokens'
import { CommentReactionButtons, type PostActions, type ThreadLook } from './CommentReactionButtons'
import { CommentReactionMapper, listReplies } from './CommentReactionMapper'
import { DiscussionProductContainer } from './DiscussionProductContainer'
import { DiscussionThreadParent } from './DiscussionThreadParent'
import { getCommentsRow } from './thread'

type DiscussionThreadProps = PostActions & ThreadLook & { product: DiscussionSubject; thread: DiscussionPostRecord }

/** A thread with all its replies. There can be hundreds, so the tree is drawn as a list. */
export const DiscussionThread = ({ product, thread, ...look }: DiscussionThreadProps) => {
  const count = getCommentsRow(thread)

  return (
    <RestWhenCovered>
      <FlashList
        data={listReplies(thread)}
        keyExtractor={({ post }) => post.id}
        CellRendererComponent={PlainCell}
        renderItem={({ item }) => (
          <RecordBoundary>
            <CommentReactionMapper {...item} {...look} />
          </RecordBoundary>
        )}
        ListHeaderComponent={
          <>
            <DiscussionProductContainer product={product} isInPlimMag={look.isInPlimMag} />
            <DiscussionThreadParent discussionThread={thread} isInPlimMag={look.isInPlimMag} />
            {!thread.disabled && <CommentReactionButtons {...look} post={thread} level="thread" />}
            <Typography semibold header role="heading" marginTop={gap.gap20}>
              {`${count} ${count > 0 && count < 5 ? 'reakce' : 'reakcí'}`}
            </Typography>
          </>
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        testID="testIDDiscussionThread"
      />
    </RestWhenCovered>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
})
