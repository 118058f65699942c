import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { mergeInfiniteData } from '@/api/paging'
import type { MagazineMenuCategory } from '@/api/records/article'
import { PagerFooter } from '@/components/lists/Pager'
import { PageContainer } from '@/components/page/PageContainer'
import { MemoPlimRedMenuSkeleton } from '@/components/pictures/menuSkeletons'
import { HiddenTitle } from '@/components/texts/HiddenTitle'
import { noop } from '@/core/presence'
import type { ScreenProps } from '@/navigation/routes'
import { LastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { gap, sizes } from '@/theme/tokens'
import { ArticleList } from './ArticleList'
import { RedMenuPlim } from './MagazineMenus'
import { usePlimDataInfinite, usePlimMenuData } from './magazineData'

type PlimMagPageProps = ScreenProps<'PlimMag'>

const BIG_CARDS_COUNT = 2

export const PlimMagPage = ({ navigation }: PlimMagPageProps) => {
  const read = usePlimDataInfinite()
  const pages = getRecords(read.data)
  const list = mergeInfiniteData(pages)
  // Reads the menu already here: it is drawn together with the first articles, and would come later if it were asked
  // for only then.
  usePlimMenuData()

  return (
    <PageContainer swr={read} fullscreen scrollable={false} animate={false}>
      <HiddenTitle title="Plim magazín" />
      <ArticleList
        articles={list?.items}
        bigCount={BIG_CARDS_COUNT}
        header={<MemoPlimMagMenu navigate={navigation.navigate} />}
        footer={
          <View style={styles.footer}>
            <PagerFooter
              pager={list?.pager}
              onPageChange={noop}
              // A page that failed is asked for again.
              onLoadMore={() => void read.setSize(pages.length + 1)}
              isLoadingMore={read.isValidating}
              isInPlimMagMainPage
              style={styles.pager}
            />
            <LastVisitedProducts />
          </View>
        }
      />
    </PageContainer>
  )
}

export const MemoPlimMagMenu = ({ navigate }: { navigate: PlimMagPageProps['navigation']['navigate'] }) => {
  const menu = usePlimMenuData().data
  const openCategory = (category: MagazineMenuCategory) => navigate('PlimMagRedMenuSubCategory', { category })

  return menu ? <RedMenuPlim data={getRecords(menu)} onPress={openCategory} /> : <MemoPlimRedMenuSkeleton />
}

const styles = StyleSheet.create({
  pager: { paddingHorizontal: sizes.screenHorizontalPadding, paddingTop: gap.gap16, paddingBottom: 10 },
  footer: { paddingBottom: gap.gap18 },
})
