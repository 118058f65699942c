import type { PropsWithChildren } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaFrame } from 'react-native-safe-area-context'
import type { PagerInfo } from '@/api/paging'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Button, ButtonStatus, ButtonVariant } from '../buttons/Button'
import { Pressable } from '../buttons/Pressable'
import { IconRightArrow } from '../icons/icons'
import { Typography } from '../texts/Typography'

export type PagerRangeConfig = {
  /** How many numbers stand in a row when the current page is near an end of the list. */
  uninterruptedLength: number
  /** How many numbers stand on each side of a current page far from both ends. */
  middleOffset: number
  /** How many pages from an end still count as near it. */
  pageRange: number
}

export const DEFAULT_PAGER_RANGE_CONFIG: PagerRangeConfig = { uninterruptedLength: 4, middleOffset: 1, pageRange: 3 }
export const SMALLER_PAGER_RANGE_CONFIG: PagerRangeConfig = {
  uninterruptedLength: DEFAULT_PAGER_RANGE_CONFIG.uninterruptedLength - 1,
  middleOffset: DEFAULT_PAGER_RANGE_CONFIG.middleOffset - 1,
  pageRange: DEFAULT_PAGER_RANGE_CONFIG.pageRange - 1,
}

const GAP = undefined

const getWindow = (
  { page, pagesTotal }: PagerInfo,
  { uninterruptedLength, middleOffset }: PagerRangeConfig,
  isNearStart: boolean,
  isNearEnd: boolean,
) => {
  if (isNearStart && isNearEnd) {
    return [1, pagesTotal] as const
  }
  // The first and the last page have one arrow less: one number more keeps the row's length.
  if (isNearStart) {
    return [1, uninterruptedLength + (page === 1 ? 1 : 0)] as const
  }
  if (isNearEnd) {
    const start = pagesTotal - uninterruptedLength + (page === pagesTotal ? 0 : 1)
    return [Math.max(2, start), pagesTotal] as const
  }
  return [page - middleOffset, page + middleOffset] as const
}

/** The page numbers to offer, with `undefined` for a gap. */
export const createPagerRange = (pager: PagerInfo, config = DEFAULT_PAGER_RANGE_CONFIG): (number | undefined)[] => {
  const { page, pagesTotal } = pager
  const { pageRange } = config
  const isNearStart = page - pageRange <= 0 || pagesTotal < 2 * pageRange + (page === pagesTotal ? 2 : 0)
  const isNearEnd = page + pageRange >= pagesTotal || pagesTotal < 2 * pageRange + (page === 1 ? 2 : 0)
  const [first, last] = getWindow(pager, config, isNearStart, isNearEnd)

  return [
    ...(isNearStart ? [] : [1, GAP]),
    ...Array.from({ length: last - first + 1 }, (_, index) => first + index),
    ...(isNearEnd ? [] : [GAP, pagesTotal]),
  ]
}

export const useIsSmallDevice = () => useSafeAreaFrame().width <= 370

export enum PagerArrowDirection {
  LEFT,
  RIGHT,
}

const getFill = (isInPlimMag: boolean) => (isInPlimMag ? colors.redDarken2 : colors.navyLighten1)

type PagerArrowProps = {
  direction: PagerArrowDirection
  onPress: () => void
  disabled?: boolean
  isInPlimMag?: boolean
}

export const PagerArrow = ({ direction, onPress, disabled, isInPlimMag = false }: PagerArrowProps) => {
  const isLeft = direction === PagerArrowDirection.LEFT
  return (
    <PagerTarget
      label={isLeft ? 'Předchozí stránka' : 'Další stránka'}
      onPress={onPress}
      disabled={disabled}
      testID={isLeft ? 'testIDLeftArrow' : 'testIDRightArrow'}
      style={{ backgroundColor: getFill(isInPlimMag) }}
    >
      <View style={isLeft && pagerNumberStyle.mirrored}>
        <IconRightArrow size={21} color={colors.white} />
      </View>
    </PagerTarget>
  )
}

type PagerNumberProps = {
  number: number
  onPageChange: (page: number) => void
  isActive: boolean
  isInPlimMag?: boolean
}

export const PagerNumber = ({ number, onPageChange, isActive, isInPlimMag = false }: PagerNumberProps) => {
  const themeColors = useColors()
  const borderColor = themeColors[isInPlimMag ? 'border-pager-plimMag' : 'border-box-secondary']
  return (
    <PagerTarget
      label={`Stránka ${number}${isActive ? ', právě zobrazená' : ''}`}
      onPress={() => onPageChange(number)}
      style={isActive ? { backgroundColor: getFill(isInPlimMag) } : { borderWidth: 1, borderColor }}
    >
      <Typography caption bold={isActive} color={isActive ? colors.white : themeColors['text-primary']}>
        {number}
      </Typography>
    </PagerTarget>
  )
}

type PagerTargetProps = PropsWithChildren<{
  label: string
  onPress: () => void
  disabled?: boolean
  testID?: string
  style: ViewStyle
}>

/** The pressable area reaches into the gaps between the boxes, so a finger finds it. */
const PagerTarget = ({ label, onPress, disabled, testID, style, children }: PagerTargetProps) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    disabled={disabled}
    testID={testID}
    style={pagerNumberStyle.target}
  >
    <View style={[pagerNumberStyle.button, style]}>{children}</View>
  </Pressable>
)

export type PagerProps = {
  pager: PagerInfo
  onPageChange: (page: number) => void
  style?: StyleProp<ViewStyle>
  /** The magazine's colours. */
  isInPlimMag?: boolean
}

/** A row of page numbers that jumps to any page. */
export const Pager = ({ pager, onPageChange, style, isInPlimMag = false }: PagerProps) => {
  const { page, pagesTotal } = pager
  const range = createPagerRange(pager, useIsSmallDevice() ? SMALLER_PAGER_RANGE_CONFIG : DEFAULT_PAGER_RANGE_CONFIG)

  return (
    <View role="navigation" aria-label="Stránkování" style={[pagerStyle.container, style]}>
      {page !== 1 && (
        <PagerArrow
          direction={PagerArrowDirection.LEFT}
          onPress={() => onPageChange(Math.max(1, page - 1))}
          isInPlimMag={isInPlimMag}
        />
      )}
      {range.map((number, index) =>
        number === GAP ? (
          <Typography key={`gap after ${range[index - 1]}`} style={pagerNumberStyle.ellipsis}>
            …
          </Typography>
        ) : (
          <PagerNumber
            key={number}
            number={number}
            onPageChange={onPageChange}
            isActive={number === page}
            isInPlimMag={isInPlimMag}
          />
        ),
      )}
      {page !== pagesTotal && (
        <PagerArrow
          direction={PagerArrowDirection.RIGHT}
          onPress={() => onPageChange(Math.min(pagesTotal, page + 1))}
          isInPlimMag={isInPlimMag}
        />
      )}
    </View>
  )
}

export type PagerFooterProps = {
  /** The paging block of the last answer. */
  pager?: PagerInfo
  onPageChange?: (page: number) => void
  /** Appends the next page to the list. */
  onLoadMore?: () => void
  isLoadingMore?: boolean
  loadMoreCount?: number
  style?: StyleProp<ViewStyle>
  emptyStyle?: StyleProp<ViewStyle>
  isInPlimMag?: boolean
  /** The magazine's home list has no page row and its own button text. */
  isInPlimMagMainPage?: boolean
}

const getLoadMoreText = (isInPlimMagMainPage: boolean, isLoadingMore: boolean, count: number) => {
  if (isInPlimMagMainPage) {
    return 'Chci další články'
  }
  return isLoadingMore ? 'Načítá se' : `Zobrazit dalších ${count}`
}

/** The end of every paged list: loads more of it or jumps to a page. */
export const PagerFooter = ({
  pager,
  onPageChange,
  onLoadMore,
  isLoadingMore = false,
  loadMoreCount = 30,
  style,
  emptyStyle,
  isInPlimMag = false,
  isInPlimMagMainPage = false,
}: PagerFooterProps) => {
  if (!pager || !(pager.pagesTotal > 1) || !onPageChange) {
    return <View style={[style, emptyStyle]} />
  }

  return (
    <View style={style}>
      {onLoadMore && pager.page !== pager.pagesTotal && (
        <Button
          status={isInPlimMagMainPage ? ButtonStatus.PLIMMAG : ButtonStatus.OUTLINED}
          variant={isLoadingMore ? ButtonVariant.LOADING : ButtonVariant.NORMAL}
          onPress={onLoadMore}
          style={styles.loadMore}
          testID="testIDShowMoreButton"
        >
          {getLoadMoreText(isInPlimMagMainPage, isLoadingMore, loadMoreCount)}
        </Button>
      )}
      {!isInPlimMagMainPage && <Pager pager={pager} onPageChange={onPageChange} isInPlimMag={isInPlimMag} />}
    </View>
  )
}

export const pagerStyle = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginBottom: sizes.padding },
})

export const pagerNumberStyle = StyleSheet.create({
  target: { padding: gap.gap4 },
  button: { width: 40, height: 40, borderRadius: 3, alignItems: 'center', justifyContent: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
  ellipsis: { paddingBottom: 5 },
})

const styles = StyleSheet.create({ loadMore: { marginTop: 10, marginBottom: gap.gap16 } })
