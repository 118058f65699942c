import { StyleSheet, View } from 'react-native'
import { sizes } from '@/theme/tokens'
import { Spacer } from '../layout/Spacer'
import { SkeletonBlock } from './SkeletonBlock'

const { width } = sizes.device
const THIRD = width / 3
const BAR_WIDTH = width / 5.5

/** The window is measured once: a skeleton keeps its shape while it is shown. */
export const SKELETON_VALUES = {
  BANNER: { HEIGHT: 220 },
  RECT: { R: 4, Y: 50, WIDTH: BAR_WIDTH, HEIGHT: 12, X: (THIRD - BAR_WIDTH) / 2 },
  LINE: { HEIGHT: 30 },
  ITEMS: { CIRCLE_WIDTH: 20, HEIGHT: 62, CIRCLE_CX: width / 6 },
}
const { BANNER, RECT, LINE, ITEMS } = SKELETON_VALUES

const Items = ({ count }: { count: number }) => (
  <View style={styles.items}>
    {Array.from({ length: count }, (_, column) => column * THIRD).map((left) => (
      <View key={left}>
        <SkeletonBlock style={[styles.circle, { left: left + ITEMS.CIRCLE_CX - ITEMS.CIRCLE_WIDTH }]} />
        <SkeletonBlock style={[styles.bar, { left: left + RECT.X }]} />
      </View>
    ))}
  </View>
)

export const MemoOneItemInLineSkeleton = () => <Items count={1} />
export const MemoThreeItemsInLineSkeleton = () => <Items count={3} />
export const MemoBannerSkeleton = () => <SkeletonBlock style={styles.banner} />
export const MemoLineSkeleton = () => <SkeletonBlock style={styles.line} />

/** Stands for the home page's banners and red menu. */
export const MemoHomeRedMenuBannerSkeleton = () => (
  <>
    <MemoBannerSkeleton />
    <Spacer />
    <Spacer mini />
    <MemoThreeItemsInLineSkeleton />
    <Spacer height={4} />
    <MemoLineSkeleton />
    <Spacer mini />
    <MemoThreeItemsInLineSkeleton />
    <Spacer />
    <MemoThreeItemsInLineSkeleton />
    <Spacer />
    <MemoThreeItemsInLineSkeleton />
  </>
)

/** Stands for the magazine's menu and is as high, so that the articles below it stay where they are. */
export const MemoPlimRedMenuSkeleton = () => (
  <>
    <Spacer height={24} />
    <MemoThreeItemsInLineSkeleton />
    <Spacer height={18} />
    <MemoThreeItemsInLineSkeleton />
    <Spacer height={18} />
    <MemoOneItemInLineSkeleton />
    <Spacer height={18} />
  </>
)

const styles = StyleSheet.create({
  items: { height: ITEMS.HEIGHT },
  circle: {
    position: 'absolute',
    width: 2 * ITEMS.CIRCLE_WIDTH,
    height: 2 * ITEMS.CIRCLE_WIDTH,
    borderRadius: ITEMS.CIRCLE_WIDTH,
  },
  bar: { position: 'absolute', top: RECT.Y, width: RECT.WIDTH, height: RECT.HEIGHT, borderRadius: RECT.R },
  banner: { height: BANNER.HEIGHT, marginHorizontal: sizes.screenHorizontalPadding, borderRadius: RECT.R },
  line: { height: 1, marginVertical: (LINE.HEIGHT - 1) / 2 },
})
