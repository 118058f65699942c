import { StyleSheet, View } from 'react-native'
import { generateKeyArray } from '@/core/lists'
import { sizes } from '@/theme/tokens'
import { Spacer } from '../layout/Spacer'
import { SkeletonBlock } from './SkeletonBlock'

const RADIUS = 4

const Items = ({ count }: { count: number }) => (
  <View style={styles.items}>
    {generateKeyArray(count).map((column) => (
      <View key={String(column)} style={styles.item}>
        <SkeletonBlock style={styles.circle} />
        <SkeletonBlock style={styles.bar} />
      </View>
    ))}
  </View>
)

export const MemoOneItemInLineSkeleton = () => <Items count={1} />
export const MemoThreeItemsInLineSkeleton = () => <Items count={3} />
export const MemoBannerSkeleton = () => <SkeletonBlock style={styles.banner} />
export const MemoLineSkeleton = () => <SkeletonBlock style={styles.line} />

/** Stands for the home page's red menu. */
export const RedMenuSkeleton = () => (
  <View testID="testIDRedMenuSkeleton">
    <Spacer />
    <MemoThreeItemsInLineSkeleton />
    <Spacer height={4} />
    <MemoLineSkeleton />
    <Spacer mini />
    <MemoThreeItemsInLineSkeleton />
    <Spacer />
    <MemoThreeItemsInLineSkeleton />
    <Spacer />
    <MemoThreeItemsInLineSkeleton />
  </View>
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
  items: { flexDirection: 'row' },
  item: { width: '33.33%', alignItems: 'center' },
  circle: { width: 40, height: 40, borderRadius: 20 },
  bar: { width: '55%', height: 12, marginTop: 10, borderRadius: RADIUS },
  banner: { height: 220, marginHorizontal: sizes.screenHorizontalPadding, borderRadius: RADIUS },
  line: { height: 1, marginVertical: 14.5 },
})
