import { StyleSheet, View } from 'react-native'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { Typography } from '@/components/texts/Typography'
import { colors, gap } from '@/theme/tokens'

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
      <View style={[styles.initials, { backgroundColor: GROUNDS[text.charCodeAt(0) % GROUNDS.length] }]}>
        <Typography h4 center white numberOfLines={1} adjustsFontSizeToFit>
          {text}
        </Typography>
      </View>
    )
  )
}

/** The author of a thread or a comment. */
export const AuthorPicture = ({ alias, avatar }: { alias?: string | null; avatar?: string | null }) => (
  <View aria-hidden style={styles.disc}>
    {avatar ? <ImageWithLoader source={{ uri: avatar }} resizeMode="cover" /> : <DefaultProfileImage alias={alias} />}
  </View>
)

type UserBadgeProps = { authorPlim: boolean; authorEmployee: boolean; alias?: string | null }

/** Marks those who write for the magazine or work for the shop. */
export const UserBadge = ({ authorPlim, authorEmployee, alias }: UserBadgeProps) => {
  const text = authorPlim ? 'Ověřený PLIM' : authorEmployee && alias

  return (
    !!text && (
      <View style={styles.badge}>
        <Typography size={11} white>
          {text}
        </Typography>
      </View>
    )
  )
}

const styles = StyleSheet.create({
  initials: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 50, height: 50, borderRadius: 25, overflow: 'hidden' },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: gap.gap2,
    borderRadius: 6,
    backgroundColor: colors.redDarken2,
  },
})
