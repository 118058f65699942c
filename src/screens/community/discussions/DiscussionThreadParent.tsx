import { StyleSheet, View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import type { ThreadInfo } from '@/navigation/routes'
import { AuthorLine, AuthorPicture } from '@/shop/discussion/author'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type DiscussionThreadParentProps = { discussionThread: Omit<ThreadInfo, 'threadId'>; isInPlimMag?: boolean }

/** A whole post. It stands above the replies to it, or above the form that answers or changes it. */
export const DiscussionThreadParent = ({
  discussionThread: { avatar, alias, title, createdDate, content },
  isInPlimMag = false,
}: DiscussionThreadParentProps) => (
  <View style={styles.post}>
    <View style={styles.header}>
      <AuthorPicture alias={alias} avatar={avatar} />
      <View style={styles.heading}>
        <Typography medium role="heading" color={useColors()[isInPlimMag ? 'text-plimMag' : 'text-secondary']}>
          {title}
        </Typography>
        <AuthorLine alias={alias} createdDate={createdDate} />
      </View>
    </View>
    <Typography>{content}</Typography>
  </View>
)

const styles = StyleSheet.create({
  post: { gap: gap.gap12, paddingVertical: gap.gap12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: gap.gap12 },
  heading: { flex: 1 },
})
