import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { MagazineMenuCategory, MagazineMenuEntry } from '@/api/records/article'
import type { ProductListItem } from '@/api/records/product'
import { useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { ActionOfferCarousel } from '@/screens/home/ActionOfferCarousel'
import { Banners } from '@/screens/home/Banners'
import { UpgradeModal } from '@/screens/home/UpgradeModal'
import { BigPlimMagArticleCard, SmallPlimMagArticleCard } from '@/screens/magazine/ArticleCards'
import { RedMenuPlim, RedMenuPlimSubCategory } from '@/screens/magazine/MagazineMenus'
import { ActionTileCarousel, BigActionTile } from '@/shop/offers/saleTiles'
import { CatalogueCenterView, CatalogueView, Wide } from './frames'
import { PlimMagCategory, PlimMagSubCategory, PlimSearch } from './magazine/TopicTiles'
import {
  ARTICLE_MOCK,
  FakeProduct,
  FakeProduct2,
  mockedCategorySaleWithCategoryPress,
  mockedCategorySaleWithOnPress,
} from './records'
import type { StoryGroup } from './registry'

const DATA = [FakeProduct, FakeProduct2]

type OfferProps = { title: string; data?: ProductListItem[]; endsIn: number }

/** An offer that began a quarter of an hour ago. */
const Offer = ({ title, data = DATA, endsIn }: OfferProps) => {
  const [now] = useState(Date.now)
  return (
    <ActionOfferCarousel title={title} data={data} validFrom={now - 15 * TimeUtils.minute} validTo={now + endsIn} />
  )
}

const SALES = ['Novinka', 'Doprava zdarma', 'Právě zlevněno', 'Rozbalené a použité zboží']

const reportPress = () => Popup.show('Clicked.')

const TOPICS: MagazineMenuCategory[] = [
  'Mobily a tablety',
  'Počítače, notebooky',
  'Komponenty',
  'Foto, audio, video',
  'Herní zóna',
  'Smart',
  'RYX.Lab',
  'Nákupní rádce',
].map((title) => ({ title, tag: title, children: [], topArticles: [] }))

const KINDS: MagazineMenuEntry[] = [
  { title: 'Všechny články', tag: 'mobily-a-tablety', category: null, subCategory: null },
  { title: 'Novinky', tag: null, category: 'mobily-a-tablety', subCategory: 'Novinky' },
  { title: 'Produktové tipy', tag: null, category: 'hardware', subCategory: 'Produktové tipy' },
  { title: 'Recenze', tag: null, category: 'mobily-a-tablety', subCategory: 'recenze' },
  { title: 'Návody', tag: null, category: 'hardware', subCategory: 'navody' },
]

const Upgrade = () => {
  const dialog = useModal(true)
  return <UpgradeModal isModalVisible={dialog.isVisible} close={dialog.close} handleUpgrade={noop} />
}

export const homeStories: StoryGroup[] = [
  {
    title: 'ActionOfferCarousel',
    frame: CatalogueCenterView,
    stories: {
      default: () => <Offer title="Tento víkend!" endsIn={2 * TimeUtils.hour} />,
      timeout: () => <Offer title="Tento týden!" endsIn={-2 * TimeUtils.minute} />,
      redeemed: () => (
        <Offer
          title="Tento den!"
          endsIn={TimeUtils.minute}
          data={[{ ...FakeProduct, sellingState: 'SOLD_OUT' }, FakeProduct2]}
        />
      ),
    },
  },
  {
    title: 'ActionTileCarousel',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <ActionTileCarousel
            data={SALES.map((name) => ({ ...mockedCategorySaleWithCategoryPress, id: name, name }))}
          />
        </Wide>
      ),
    },
  },
  {
    title: 'BigActionTile',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <BigActionTile data={SALES.map((name) => ({ ...mockedCategorySaleWithOnPress, id: name, name }))} />
      ),
    },
  },
  {
    title: 'PlimMagArticleCards',
    frame: CatalogueView,
    stories: {
      small: () => <SmallPlimMagArticleCard article={ARTICLE_MOCK} onPress={() => Popup.show('Pressed article')} />,
      big: () => <BigPlimMagArticleCard article={ARTICLE_MOCK} onPress={() => Popup.show('Pressed article')} />,
    },
  },
  {
    title: 'PlimMagCategory',
    frame: CatalogueView,
    stories: { default: () => <PlimMagCategory onPress={reportPress} /> },
  },
  {
    title: 'PlimMagSubCategory',
    frame: CatalogueView,
    stories: { default: () => <PlimMagSubCategory onPress={reportPress} /> },
  },
  {
    title: 'PlimSearch',
    frame: CatalogueView,
    stories: {
      default: () => (
        <View style={styles.magazine}>
          <PlimSearch searchMag="" setSearchMag={noop} />
        </View>
      ),
    },
  },
  {
    title: 'Banners',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Banners
          data={[
            {
              id: '1',
              name: 'Jarní slevy',
              pictureUrl: `${BUILD_SETTINGS.imageHost}/obrazek/banner/0.svg`,
              type: 'IMAGE',
            },
          ]}
        />
      ),
    },
  },
  {
    title: 'RedMenuPlim',
    frame: CatalogueView,
    isUnnamed: true,
    stories: { 'Red menu plim': () => <RedMenuPlim data={TOPICS} onPress={({ title }) => Popup.show(title)} /> },
  },
  {
    title: 'RedMenuPlim',
    frame: CatalogueView,
    isUnnamed: true,
    stories: {
      'Red menu plim subcategory': () => (
        <View style={styles.tiles}>
          <RedMenuPlimSubCategory data={KINDS} onPress={({ title }) => Popup.show(title)} />
        </View>
      ),
    },
  },
  { title: 'UpgradeModal', frame: CatalogueCenterView, stories: { UpgradeModal: Upgrade } },
]

const styles = StyleSheet.create({
  magazine: { padding: 20, backgroundColor: '#A90E15' },
  // The tiles are as wide as the screen.
  tiles: { marginHorizontal: -10 },
})
