import { StyleSheet } from 'react-native'
import type { DiscussionPostRecord } from '@/api/records/discussion'
import type { ReviewDiscussionRestriction } from '@/api/records/product'
import { type ButtonStatus, normalStyles } from '@/components/buttons/Button'
import { PlainPressable, PlainText, PlainView } from '@/platform/views/plain'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { border, colors, fonts, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type PostAction = (post: DiscussionPostRecord) => void

/** What a thread's page does with one of its posts. */
export type PostActions = {
  answerComment: PostAction
  editComment: PostAction
  disableComment: PostAction
  reportComment: PostAction
}

export type ThreadLook = { isInPlimMag: boolean; discussionRestriction?: ReviewDiscussionRestriction }

type CommentReactionButtonsProps = PostActions &
  ThreadLook & {
    post: DiscussionPostRecord
    /** Whether the post opens the thread, answers it, or answers a reply. */
    level: 'thread' | 'reply' | 'nested'
  }

/** What the customer can do with a post. It stands in a long list, hence the plain elements. */
export const CommentReactionButtons = ({
  post,
  level,
  isInPlimMag,
  discussionRestriction,
  answerComment,
  editComment,
  disableComment,
  reportComment,
}: CommentReactionButtonsProps) => {
  const themeColors = useColors()
  const isLoggedIn = useIsLoggedIn()
  const isOpen = isInPlimMag || discussionRestriction === 'ALLOW'
  // A thread that is opened from the account comes without a restriction: there only answers to replies are possible.
  const isAnswerable = isOpen || (level === 'nested' && discussionRestriction !== 'READONLY')
  const color = themeColors[isInPlimMag ? 'text-plimMag' : 'text-button-outlined']
  const isFilled = level === 'thread'
  const look: ButtonStatus = isInPlimMag
    ? isFilled
      ? 'PLIMMAG'
      : 'PLIMMAG_OUTLINED'
    : isFilled
      ? 'SECONDARY'
      : 'OUTLINED'

  const links =
    isLoggedIn && post.editable
      ? [
          { text: 'Upravit', run: editComment },
          { text: 'Smazat', run: disableComment },
        ]
      : [{ text: 'Nahlásit', run: reportComment }]

  return (
    isAnswerable && (
      <PlainView style={styles.row}>
        <PlainPressable role="button" onPress={() => answerComment(post)} style={styles.target}>
          <PlainView style={[styles.answer, normalStyles(look, themeColors)]}>
            <PlainText style={[styles.text, { color: isFilled ? colors.white : color }]}>Odpovědět</PlainText>
          </PlainView>
        </PlainPressable>
        {isOpen &&
          links.map(({ text, run }) => (
            <PlainPressable key={text} role="button" onPress={() => run(post)} style={styles.target}>
              <PlainText style={[styles.text, { color }]}>{text}</PlainText>
            </PlainPressable>
          ))}
      </PlainView>
    )
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.gap20 },
  // The press area is higher than the button, so that a finger finds it.
  target: { minHeight: 44, justifyContent: 'center' },
  answer: {
    minWidth: 82,
    minHeight: 32,
    paddingHorizontal: gap.gap8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: border.radiusLarge,
  },
  text: { fontSize: sizes.caption, fontFamily: fonts.Medium },
})
