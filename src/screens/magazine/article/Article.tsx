import { type PropsWithChildren, useDeferredValue, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { MagazineArticle } from '@/api/records/article'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { useFrame } from '@/platform/frame/frame'
import { colors, gap, sizes } from '@/theme/tokens'
import { ArticlePicture, getFactsText, TimeInfo, TypeLabel } from '../ArticleCards'
import { ArticleContent } from './ArticleContent'
import { BAR_HEIGHT, PageHeader } from './PageHeader'

/** Types that only say what the shop uses the article for. Readers need no such label. */
const TYPES_WITHOUT_LABEL = ['Obsah banneru', 'Landing page']

const useImageHeight = () => useFrame().height / 2

const useArticleOnScroll = () => {
  const imageHeight = useImageHeight()
  const { top } = useSafeAreaInsets()
  const [isTransparent, setIsTransparent] = useState(true)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIsTransparent(nativeEvent.contentOffset.y <= imageHeight - top - BAR_HEIGHT)
  return { isTransparent, onScroll }
}

type ArticleProps = PropsWithChildren<{ data: MagazineArticle; withHeaderTitle?: boolean; productId?: string }>

/** Children stand in the place of the text. */
export const Article = ({ data, withHeaderTitle, productId, children }: ArticleProps) => {
  const { isTransparent, onScroll } = useArticleOnScroll()
  // The picture and the title do not wait for the long text below them.
  const isTopDrawn = useDeferredValue(true, false)
  const { author, pubTime, articleLength } = data

  return (
    <ViewWithBackground>
      <PageHeader isTransparent={isTransparent} withHeaderTitle={withHeaderTitle} productId={productId} />
      <ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        testID="testIDArticle"
      >
        <ArticleHeader data={data} />
        <View style={styles.info}>
          <Typography caption>{getFactsText(TimeUtils.getLocalDate(pubTime), author)}</Typography>
          <TimeInfo readTime={TimeUtils.secondsToMinutes(articleLength)} isInArticleDetail />
        </View>
        {children || (isTopDrawn && <ArticleContent data={data} />)}
      </ScrollView>
    </ViewWithBackground>
  )
}

const ArticleHeader = ({ data: { plimPictureUrl, type, title } }: { data: MagazineArticle }) => (
  <View style={[styles.header, { height: useImageHeight() }]}>
    <ArticlePicture uri={plimPictureUrl} style={styles.picture} />
    <View style={styles.overPicture}>
      {!TYPES_WITHOUT_LABEL.includes(type) && <TypeLabel type={type} />}
      <Typography title bold white role="heading" aria-level={1} numberOfLines={3}>
        {title}
      </Typography>
    </View>
  </View>
)

const styles = StyleSheet.create({
  header: { backgroundColor: colors.black },
  picture: { width: '100%', height: '100%', opacity: 0.4 },
  overPicture: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: sizes.screenHorizontalPadding,
    gap: gap.gap12,
  },
  info: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingHorizontal: sizes.screenHorizontalPadding,
    paddingVertical: gap.gap16,
  },
})
