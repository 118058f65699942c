import { StyleSheet } from 'react-native'
import { IconDefaultCategory } from '@/components/pictures/images'
import { type DateValue, TimeUtils } from '@/core/TimeUtils'
import { PlainPicture, PlainText, PlainView } from '@/platform/views/plain'
import { colors, fonts, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const GROUNDS = [
  '#46a128',
  '#da7698',
  '#7f8c8d',
  '#a0492d',
  '#ba0d0d',
  '#80a8cc',
  '#ed6c21',
  '#303048',
  '#f0c018',
  '#523563',
]

/** Stands for the picture of a person who has none, and fills its container. */
export const DefaultProfileImage = ({ alias }: { alias?: string | null }) => {
  const text = [...(alias ?? '')].slice(0, 3).join('').toUpperCase()

  return (
    text !== '' && (
      <PlainView style={[styles.initials, { backgroundColor: GROUNDS[text.charCodeAt(0) % GROUNDS.length] }]}>
        <PlainText numberOfLines={1} adjustsFontSizeToFit style={styles.initialsText}>
          {text}
        </PlainText>
      </PlainView>
    )
  )
}

/** The picture of an author. It stands in long lists, hence the plain elements. */
export const AuthorPicture = ({ alias, avatar }: { alias?: string | null; avatar?: string | null }) => (
  <PlainView aria-hidden style={styles.disc}>
    {avatar ? (
      <PlainPicture uri={avatar} fallback={IconDefaultCategory} fit="cover" style={styles.picture} />
    ) : (
      <DefaultProfileImage alias={alias} />
    )}
  </PlainView>
)

type UserBadgeProps = { authorPlim?: boolean; authorEmployee?: boolean; alias?: string | null }

/** Marks those who write for the magazine or work for the shop. */
export const UserBadge = ({ authorPlim, authorEmployee, alias }: UserBadgeProps) => {
  const text = authorPlim ? 'Ověřený PLIM' : authorEmployee && alias

  return (
    !!text && (
      // The name stands beside it as well.
      <PlainView aria-hidden={text === alias} style={styles.badge}>
        <PlainText style={styles.badgeText}>{text}</PlainText>
      </PlainView>
    )
  )
}

/** Who wrote something, and when. */
export const AuthorLine = ({ createdDate, ...author }: UserBadgeProps & { createdDate: DateValue }) => {
  const color = useColors()['text-discussion-userDate']

  return (
    <PlainView style={styles.line}>
      <UserBadge {...author} />
      {!!author.alias && <PlainText style={[styles.alias, { color }]}>{author.alias}</PlainText>}
      <PlainText style={[styles.date, { color }]}>
        {TimeUtils.getLocalDate(createdDate, TimeUtils.format.fullDateFormat)}
      </PlainText>
    </PlainView>
  )
}

const styles = StyleSheet.create({
  initials: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  initialsText: { fontSize: sizes.h4, fontFamily: fonts.Regular, color: colors.white },
  picture: { width: '100%', height: '100%' },
  disc: { width: 50, height: 50, borderRadius: 25, overflow: 'hidden' },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: gap.gap2,
    borderRadius: 6,
    backgroundColor: colors.redDarken2,
  },
  badgeText: { fontSize: 11, fontFamily: fonts.Regular, color: colors.white },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: gap.gap8 },
  // An alias may be one long word.
  alias: { flexShrink: 1, fontSize: sizes.caption, fontFamily: fonts.SemiBold },
  date: { fontSize: sizes.extra.small, fontFamily: fonts.Regular },
})
