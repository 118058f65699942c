import { StyleSheet, View } from 'react-native'
import type { NotificationGroup, NotificationItem } from '@/api/records/notification'
import { IconPackage, IconWatchdog } from '@/components/icons/icons'
import { ListItem } from '@/components/lists/ListItem'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { decodeEntities } from '@/core/texts'
import { DataGroup } from '@/data/notifications'
import { border, colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const LINE_HEIGHT = 22.5
const MARKER = '*BOLD*'

const generateIcon = (group: NotificationGroup) => (group === DataGroup.WATCHDOG ? IconWatchdog : IconPackage)

/** The server writes HTML: every other piece between two tags is highlighted. */
const splitContent = (content: string) =>
  content
    .replace(/<[^>]*>?/g, MARKER)
    .split(MARKER)
    .map((text, position) => ({ text: decodeEntities(text), position, isHighlighted: position % 2 === 1 }))

const Content = ({ content }: { content: string }) => (
  <Typography height={LINE_HEIGHT}>
    {splitContent(content).map(({ text, position, isHighlighted }) =>
      isHighlighted ? (
        <Typography key={position} blue height={LINE_HEIGHT}>
          {text}
        </Typography>
      ) : (
        text
      ),
    )}
  </Typography>
)

type NotificationRowProps = { notification: NotificationItem; onPress: () => void }

const NotificationRow = ({ notification, onPress }: NotificationRowProps) => {
  const { group, content, sent, read } = notification
  const Icon = generateIcon(group)
  const themeColors = useColors()

  return (
    <ListItem
      onPress={onPress}
      withVerticalPadding
      withLeftMargin={false}
      style={styles.row}
      testID="testIDNotification"
    >
      <View style={styles.icon}>
        <Icon size={40} color={themeColors['icon-primary']} />
        {!read && <View style={styles.unread} testID="testIDUnreadNotification" />}
      </View>
      <View style={styles.texts}>
        <Content content={content} />
        <Typography caption color={themeColors['text-quinary']}>
          {TimeUtils.getTimeInterval(sent)}
        </Typography>
      </View>
    </ListItem>
  )
}

type NotificationListProps = {
  items?: NotificationItem[]
  onNotificationPress: (group: NotificationGroup, documentId: string) => void
}

export const NotificationList = ({ items = [], onNotificationPress }: NotificationListProps) =>
  items.map((notification) => (
    <RecordBoundary key={notification.id}>
      <NotificationRow
        notification={notification}
        onPress={() => onNotificationPress(notification.group, notification.documentId)}
      />
    </RecordBoundary>
  ))

const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
  icon: { width: 50, height: 50, justifyContent: 'center' },
  unread: {
    position: 'absolute',
    left: gap.gap40,
    bottom: gap.gap32,
    width: 8,
    height: 8,
    borderRadius: border.radiusLarge,
    backgroundColor: colors.red,
  },
  texts: { flex: 1, marginLeft: gap.gap8 },
})
