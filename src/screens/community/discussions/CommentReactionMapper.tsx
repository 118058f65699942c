import { StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { DiscussionPostRecord } from '@/api/records/discussion'
import { PlainText, PlainView } from '@/platform/views/plain'
import { AuthorLine, AuthorPicture } from '@/shop/discussion/author'
import { fonts, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { CommentReactionButtons, type PostActions, type ThreadLook } from './CommentReactionButtons'

export type Reply = {
  post: DiscussionPostRecord
  /** Answers another reply. However deep it lies, it is indented only once. */
  isNested: boolean
  /** The author of the answered post. */
  mainCommentAuthor: string | null
}

/** All replies in their order of reading. Of a deleted one only the replies to it are left. */
export const listReplies = ({ alias, children }: DiscussionPostRecord, isNested = false): Reply[] =>
  getRecords(children).flatMap((post) => [
    ...(post.disabled === false ? [{ post, isNested, mainCommentAuthor: alias }] : []),
    ...listReplies(post, true),
  ])

/** One reply of a thread. */
export const CommentReactionMapper = ({
  post,
  isNested,
  mainCommentAuthor,
  ...buttons
}: Reply & PostActions & ThreadLook) => {
  const themeColors = useColors()
  const line = isNested && [styles.nested, { borderColor: themeColors['border-reviewsAndDiscussions'] }]

  return (
    <PlainView style={[styles.reply, line]}>
      <PlainView style={styles.header}>
        <AuthorPicture alias={post.alias} avatar={post.avatar} />
        <PlainView style={styles.author}>
          <AuthorLine {...post} />
        </PlainView>
      </PlainView>
      {isNested && post.disabledParent && (
        <PlainView style={[styles.notice, { backgroundColor: themeColors['background-discussion-deleted-comment'] }]}>
          <PlainText style={[styles.noticeText, { color: themeColors['text-discussion-deleted-comment'] }]}>
            Reakce na smazaný příspěvek
          </PlainText>
        </PlainView>
      )}
      <PlainText style={[styles.text, { color: themeColors['text-primary'] }]}>
        {!!mainCommentAuthor && (
          <PlainText style={{ color: themeColors['text-tertiary'] }}>{`@${mainCommentAuthor}: `}</PlainText>
        )}
        {post.content}
      </PlainText>
      <CommentReactionButtons {...buttons} post={post} level={isNested ? 'nested' : 'reply'} />
    </PlainView>
  )
}

const styles = StyleSheet.create({
  // No margins, so that the lines beside consecutive replies join into one.
  reply: { paddingVertical: gap.gap8, gap: gap.gap12 },
  nested: { borderLeftWidth: 1, paddingLeft: gap.gap20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: gap.gap12 },
  author: { flex: 1 },
  notice: { paddingHorizontal: gap.gap16, paddingVertical: gap.gap12 },
  noticeText: { fontSize: sizes.caption, fontFamily: fonts.Regular },
  text: { fontSize: sizes.font, fontFamily: fonts.Regular },
})
