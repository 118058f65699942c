import { Image, type ImageStyle } from 'expo-image'
import { type StyleProp, StyleSheet, View } from 'react-native'
import type { MagazineArticle } from '@/api/records/article'
import { Pressable } from '@/components/buttons/Pressable'
import { IconClock } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { PlainPressable, PlainText, PlainView } from '@/platform/views/plain'
import { colors, fonts, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const getReadTimeText = (minutes: number) => (minutes > 0 ? `${minutes} min` : 'do 1 min')

/** Each fact is followed by a bullet, for the reading time ends the row. */
export const getFactsText = (...facts: string[]) =>
  facts
    .filter(Boolean)
    .map((fact) => `${fact} • `)
    .join('')

type TimeInfoProps = {
  /** In minutes. */
  readTime: number
  color?: string
  isInArticleDetail?: boolean
}

export const TimeInfo = ({ readTime, color, isInArticleDetail = false }: TimeInfoProps) => {
  const clockColor = useColors()['search-text']
  return (
    <PlainView style={styles.time}>
      <IconClock size={16} color={isInArticleDetail ? clockColor : colors.white} />
      <PlainText style={[styles.caption, { color: color ?? clockColor }]}>{getReadTimeText(readTime)} čtení</PlainText>
    </PlainView>
  )
}

/** Stands over a picture. */
export const TypeLabel = ({ type }: { type: string }) => (
  <View style={styles.type}>
    <Typography caption semibold color={colors.red}>
      {type}
    </Typography>
  </View>
)

type ArticlePictureProps = { uri: string; style: StyleProp<ImageStyle> }

/** `style` sets the size, also before the picture has loaded. If it never loads, the black ground behind it stays. */
export const ArticlePicture = ({ uri, style }: ArticlePictureProps) => (
  <Image source={{ uri }} recyclingKey={uri} contentFit="cover" accessibilityLabel="" style={style} />
)

type BigCardProps = { article: MagazineArticle; onPress: () => void }

export const BigPlimMagArticleCard = ({
  article: { title, type, plimPictureUrl, articleLength },
  onPress,
}: BigCardProps) => (
  <Pressable role="link" onPress={onPress} style={styles.bigCard}>
    <ArticlePicture uri={plimPictureUrl} style={styles.picture} />
    <View style={styles.overPicture}>
      <TypeLabel type={type} />
      <Typography bold header white numberOfLines={3}>
        {title}
      </Typography>
      <TimeInfo readTime={TimeUtils.secondsToMinutes(articleLength)} color={colors.white} />
    </View>
  </Pressable>
)

type SmallCardProps = { article: MagazineArticle; onPress: (id: string) => void }

export const SmallPlimMagArticleCard = ({
  article: { id, title, type, author, pubTime, articleLength },
  onPress,
}: SmallCardProps) => {
  const themeColors = useColors()
  const color = themeColors['text-primary']

  return (
    <PlainPressable
      role="link"
      onPress={() => onPress(id)}
      style={[styles.smallCard, { borderColor: themeColors['border-ArticleCard'] }]}
    >
      <PlainText style={[styles.small, { color: themeColors['text-discussion-userDate'] }]}>{type}</PlainText>
      <PlainText style={[styles.title, { color }]}>{title}</PlainText>
      <PlainView style={styles.info}>
        <PlainText style={[styles.small, { color }]}>
          {/* The author's place stays when nobody has signed the article. */}
          {`${getFactsText(TimeUtils.getLocalDate(pubTime))}${author ?? ''} • ${getFactsText(type)}`}
        </PlainText>
        <TimeInfo readTime={TimeUtils.secondsToMinutes(articleLength)} isInArticleDetail />
      </PlainView>
    </PlainPressable>
  )
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 5 },
  type: {
    alignSelf: 'flex-start',
    backgroundColor: colors.white,
    paddingHorizontal: gap.gap8,
    paddingVertical: gap.gap2,
  },
  bigCard: {
    height: 220,
    marginHorizontal: sizes.screenHorizontalPadding,
    marginBottom: 30,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.black,
  },
  picture: { width: '100%', height: 250, opacity: 0.6 },
  overPicture: { position: 'absolute', left: 0, right: 0, bottom: 0, padding: gap.gap16, gap: gap.gap8 },
  smallCard: {
    marginHorizontal: sizes.screenHorizontalPadding,
    paddingVertical: gap.gap16,
    gap: gap.gap8,
    borderBottomWidth: 2,
  },
  caption: { fontFamily: fonts.Regular, fontSize: sizes.caption },
  small: { fontFamily: fonts.Regular, fontSize: sizes.h4 },
  title: { fontFamily: fonts.Bold, fontSize: sizes.h3 },
  info: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
})
