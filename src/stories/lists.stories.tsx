import { ScrollView, StyleSheet, View } from 'react-native'
import type { PagerInfo } from '@/api/paging'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { IconAssembly, IconBasket, IconClipboard, IconDocs, IconNotepad } from '@/components/icons/icons'
import { Logo } from '@/components/icons/logos'
import { InnerListItem, type InnerListItemProps, ListItem, type ListItemProps } from '@/components/lists/ListItem'
import { MenuItem, type MenuItemProps, MenuItems } from '@/components/lists/MenuItems'
import { Pager, PagerFooter } from '@/components/lists/Pager'
import { Badge, BadgePicker } from '@/components/notices/badges'
import { useModal } from '@/components/notices/Modal'
import { FullScreenImageViewer } from '@/components/pictures/FullScreenImageViewer'
import { ImagesWithTimeoutAndFullscreenViewer } from '@/components/pictures/ImagesWithTimeoutAndFullscreenViewer'
import { Image } from '@/components/pictures/ImageWithLoader'
import { IconDefaultCategory } from '@/components/pictures/images'
import { Typography } from '@/components/texts/Typography'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { links } from '@/platform/links/links'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { CatalogueCenterView, CatalogueView, Wide } from './frames'
import type { StoryGroup } from './registry'

const Row = (props: ListItemProps) => (
  <ListItem iconTitle={{ title: 'Some title' }} image={IconDefaultCategory} icon={{ type: 'radio' }} {...props} />
)
const InnerRow = (props: InnerListItemProps) => (
  <InnerListItem
    iconTitle={{ title: 'Some icon title' }}
    icon={{ type: 'checkbox' }}
    onInnerPress={() => Popup.show('Clicked.')}
    {...props}
  />
)

/** A row with a count shows it as a badge. */
const createMenuRow = (title: string, Icon?: MenuItemProps['Icon'], badge?: number): MenuItemProps => ({
  title,
  Icon,
  ...(badge && { badge, type: 'classic' }),
})
const SINGLE_ROWS = [
  createMenuRow('Objednávky', IconClipboard, 10),
  createMenuRow('Reklamace', IconAssembly, 1),
  createMenuRow('Moje nákupy', IconBasket),
  createMenuRow('Položka bez ikony'),
  createMenuRow('Bez ikony s badgem', undefined, 5),
]
const MENU = [
  createMenuRow('Objednávky', IconDocs, 4),
  createMenuRow('Reklamace', IconAssembly, 2),
  createMenuRow('Moje nákupy', IconBasket),
  createMenuRow('Můj obsah', IconNotepad),
].map((item) => ({ ...item, onPress: () => Popup.show(`Clicked "${item.title}"`) }))

const BADGE = { text: 'Some text', color: { text: '#222222', background: '#f5f5f5', border: '#f5f5f5' } }
const BADGES = ['1', '2', '3', '4'].map((id) => ({ id, text: 'Some badge picker.' }))

const PAGERS: [page: number, pagesTotal: number][] = [
  [1, 5],
  [2, 5],
  [2, 6],
  [5, 5],
  [4, 5],
  [1, 20],
  [2, 20],
  [10, 20],
  [19, 20],
  [20, 20],
]
const FIRST_OF_TEN: PagerInfo = { page: 1, pageSize: 20, pagesTotal: 10, itemsTotal: 100 }
const reportPress = () => Popup.show('You clicked.')

const PICTURES = ['laptop-seda-1', 'phone-modra-2', 'headset-cervena-3'].map(
  (key) => `${BUILD_SETTINGS.imageHost}/${key}-2/obrazek`,
)

const Viewer = () => {
  const dialog = useModal()
  return (
    <View>
      <Button onPress={dialog.open}>Show fullscreen image view</Button>
      <FullScreenImageViewer
        isVisible={dialog.isVisible}
        urls={PICTURES.slice(0, 2)}
        activeIndex={0}
        onCancel={dialog.close}
        onChange={() => Popup.show('Show some text.')}
      />
    </View>
  )
}

const Links = () => {
  const { openLink } = useInAppBrowser()
  const address = BUILD_SETTINGS.hosts.PRODUCTION
  return (
    <View>
      <Pressable role="link" onPress={() => openLink(address)} style={styles.link}>
        <Typography link>Otevřít stránku pomocí InAppBrowsera</Typography>
      </Pressable>
      <Pressable role="link" onPress={() => links.openURL(address).catch(noop)}>
        <Typography link>Otevřít stránku pomocí funkce openURL</Typography>
      </Pressable>
    </View>
  )
}

export const listStories: StoryGroup[] = [
  {
    title: 'ListItem',
    frame: CatalogueCenterView,
    stories: {
      default: () => <Row />,
      'with right padding': () => <Row withRightPadding />,
      'with vertical padding': () => <Row withVerticalPadding />,
      'with horizontal padding': () => <Row withHorizontalPadding />,
      'with bigger image': () => <Row biggerImage />,
      bordered: () => <Row bordered />,
      'with bottom border': () => <Row bottomBorder />,
      disabled: () => <Row disabled />,
      'with svg component': () => <Row SvgComponent={Logo} />,
    },
  },
  {
    title: 'InnerListItem',
    frame: CatalogueCenterView,
    stories: {
      default: () => <InnerRow />,
      disabed: () => <InnerRow disabled onInnerPress={undefined} />,
      'with svg icon': () => <InnerRow SvgComponent={Logo} />,
      'with image': () => <InnerRow image={IconDefaultCategory} />,
      'bigger image': () => <InnerRow image={IconDefaultCategory} biggerImage />,
    },
  },
  {
    title: 'MenuItems',
    frame: CatalogueView,
    stories: {
      MenuItem: () => (
        <View>
          {SINGLE_ROWS.map((item) => (
            <MenuItem
              key={item.title}
              {...item}
              style={{ marginBottom: 10 }}
              onPress={() => Popup.show(`Clicked '${item.title}'`)}
            />
          ))}
        </View>
      ),
    },
  },
  {
    title: 'MenuItems',
    frame: CatalogueView,
    stories: {
      'without title': () => <MenuItems items={MENU} />,
      'with title': () => <MenuItems items={MENU} title="Moje RYX" />,
    },
  },
  {
    title: 'Badge',
    frame: CatalogueCenterView,
    stories: {
      default: () => <Badge badge={BADGE} bold style={{ marginRight: 12 }} />,
      'without bold text': () => <Badge badge={BADGE} style={{ marginRight: 12 }} />,
    },
  },
  {
    title: 'BadgePicker',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <BadgePicker items={BADGES} onItemPress={reportPress} withHorizontalPadding />
        </Wide>
      ),
      'without horizontal padding': () => (
        <Wide>
          <BadgePicker items={BADGES} onItemPress={reportPress} />
        </Wide>
      ),
    },
  },
  {
    title: 'Pager',
    frame: CatalogueView,
    stories: {
      default: () => (
        <ScrollView>
          {PAGERS.map(([page, pagesTotal]) => (
            <Pager
              key={`${page} ${pagesTotal}`}
              pager={{ page, pageSize: 30, pagesTotal, itemsTotal: pagesTotal === 20 ? 600 : 150 }}
              onPageChange={noop}
            />
          ))}
        </ScrollView>
      ),
    },
  },
  {
    title: 'PagerFooter',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <PagerFooter pager={FIRST_OF_TEN} loadMoreCount={20} onLoadMore={reportPress} onPageChange={reportPress} />
      ),
      'is loading more': () => (
        <PagerFooter
          pager={FIRST_OF_TEN}
          loadMoreCount={20}
          onLoadMore={reportPress}
          onPageChange={reportPress}
          isLoadingMore
        />
      ),
    },
  },
  {
    title: 'Image',
    frame: CatalogueCenterView,
    stories: { default: () => <Image width={100} height={100} source={{ uri: PICTURES[0] }} /> },
  },
  {
    title: 'ImagesWithTimeoutAndFullscreenViewer',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <ImagesWithTimeoutAndFullscreenViewer
          photos={PICTURES}
          containerStyle={styles.strip}
          imageContainerStyle={styles.picture}
        />
      ),
    },
  },
  { title: 'FullScreenImageViewer', frame: CatalogueCenterView, stories: { default: Viewer } },
  { title: 'OpenBrowserButtons', frame: CatalogueCenterView, stories: { default: Links } },
]

const styles = StyleSheet.create({
  link: { marginVertical: 24 },
  strip: { flexDirection: 'row' },
  picture: { width: 80, height: 80, marginRight: 8 },
})
