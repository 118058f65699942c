import { useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { Banner } from '@/api/records/banner'
import { Pressable } from '@/components/buttons/Pressable'
import { PictureRow } from '@/components/pictures/PictureRow'
import { logBannerClick, logBannerView } from '@/core/analyticsEvents'
import { useFrame } from '@/platform/frame/frame'
import { colors, sizes } from '@/theme/tokens'

const HEIGHT = 210
const TOP = 5
const BOTTOM = 15
export const BANNERS_HEIGHT = TOP + HEIGHT + BOTTOM

/** Logs one view for each visit of the screen: that of the banner in sight when the visit begins. */
const useViewLogging = (getShown: () => Banner | undefined) => {
  const navigation = useNavigation()
  const logShown = useEffectEvent(() => void logBannerView(getShown()))

  useEffect(() => navigation.addListener('focus', () => logShown()), [navigation])
}

const Slide = ({ banner, isFirst }: { banner: Banner; isFirst: boolean }) => {
  const { navigate } = useNavigation()
  const { width } = useFrame()
  const { article, name, pictureUrl } = banner

  const openArticle = () => {
    if (article?.id) {
      void logBannerClick(banner)
      navigate('RootArticleDetailWithArticle', { article })
    }
  }

  return (
    <Pressable
      role={article?.id ? 'link' : undefined}
      disabled={!article?.id}
      onPress={openArticle}
      style={[styles.slide, { width }]}
      testID="testIDBanner"
    >
      <View style={styles.picture}>
        <Image
          source={pictureUrl}
          accessibilityLabel={name}
          contentFit="cover"
          priority={isFirst ? 'high' : 'normal'}
          style={styles.image}
        />
      </View>
    </Pressable>
  )
}

/** The shop's promotions as pictures to swipe. */
export const Banners = ({ data }: { data: Banner[] }) => {
  const banners = getRecords(data).filter(({ pictureUrl }) => pictureUrl)
  const [shownIndex, setShownIndex] = useState(0)
  useViewLogging(() => banners[shownIndex])

  return banners.length > 0 ? (
    <PictureRow
      data={banners}
      keyExtractor={({ id }) => id}
      shownIndex={shownIndex}
      onChange={setShownIndex}
      renderItem={({ item, index }) => <Slide banner={item} isFirst={index === 0} />}
      style={styles.banners}
    />
  ) : null
}

const styles = StyleSheet.create({
  banners: { height: BANNERS_HEIGHT, flexGrow: 0 },
  slide: { paddingTop: TOP, paddingHorizontal: sizes.screenHorizontalPadding },
  picture: {
    height: HEIGHT,
    borderRadius: sizes.radius,
    overflow: 'hidden',
    backgroundColor: colors.grayLighten4,
  },
  image: { flex: 1, opacity: 0.97 },
})
