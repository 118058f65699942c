import { StyleSheet, View } from 'react-native'
import { MemoHomeRedMenuBannerSkeleton, MemoPlimRedMenuSkeleton } from '@/components/pictures/menuSkeletons'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { BigPlimMagArticleCard, SmallPlimMagArticleCard } from '@/screens/magazine/ArticleCards'
import { PlimMagCategory, PlimMagSubCategory, PlimSearch } from '@/screens/magazine/TopicTiles'
import { colors } from '@/theme/tokens'
import { createSampleShop } from '../../fixtures/createSampleShop'
import type { Stories } from './registry'

const { articles } = createSampleShop({ now: Date.now(), pictureHost: '' })
const LONG_TITLE =
  'Velký test bezdrátových sluchátek s potlačením hluku: dvanáct modelů, čtyři týdny poslechu a jeden nečekaný vítěz'

const showPress = () => Popup.show('Clicked.')

export const stories: Stories = {
  PlimMagCategory: () => <PlimMagCategory onPress={showPress} />,
  PlimMagSubCategory: () => <PlimMagSubCategory onPress={showPress} />,
  PlimSearch: () => (
    <View style={styles.redGround}>
      <PlimSearch searchMag="" setSearchMag={noop} />
    </View>
  ),
  'article cards': () => (
    <>
      {articles.slice(0, 2).map((article, index) => {
        const shown = index === 0 ? article : { ...article, title: LONG_TITLE }
        return (
          <View key={article.id}>
            <BigPlimMagArticleCard article={shown} onPress={noop} />
            <SmallPlimMagArticleCard article={shown} onPress={noop} />
          </View>
        )
      })}
    </>
  ),
  skeletons: () => (
    <>
      <MemoHomeRedMenuBannerSkeleton />
      <MemoPlimRedMenuSkeleton />
    </>
  ),
}

const styles = StyleSheet.create({ redGround: { padding: 16, backgroundColor: colors.redDarken2 } })
