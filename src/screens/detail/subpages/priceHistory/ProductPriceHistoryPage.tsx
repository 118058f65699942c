import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { PriceHistoryData, PriceHistoryPoint } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { PageContainer } from '@/components/page/PageContainer'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { useProductsPriceHistory } from '@/shop/product/productData'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { PriceChart } from './PriceChart'

const CHART_KINDS = { lastMonth: 'Za posledních 30 dnů', allTime: 'Od začátku prodeje' }
type ChartKind = keyof typeof CHART_KINDS

const getPoints = (list?: PriceHistoryPoint[] | null) => getRecords(list).filter(({ price }) => Number.isFinite(price))

export const ProductPriceHistoryPage = ({ route }: ScreenProps<'RootProductPriceHistory'>) => {
  const { productId, productName } = route.params
  const history = useProductsPriceHistory(productId)

  return (
    <PageContainer swr={history} fullscreen>
      <ProductPriceHistory productName={productName} data={history.data} />
    </PageContainer>
  )
}

/** How the price went, and the shop's promise of a fair one. */
export const ProductPriceHistory = ({ productName, data }: { productName: string; data?: PriceHistoryData }) => {
  const [chosenKind, setChosenKind] = useState<ChartKind>('lastMonth')
  const points = { lastMonth: getPoints(data?.lastMonthDataList), allTime: getPoints(data?.allTimeDataList) }
  const hasLastMonth = points.lastMonth.length > 0
  const chartKind = hasLastMonth ? chosenKind : 'allTime'

  return (
    <>
      <Typography h2 bold padding={15} marginBottom={gap.gap8} role="heading">
        {productName}
      </Typography>
      <Typography marginHorizontal={sizes.screenHorizontalPadding} marginBottom={gap.gap8}>
        Naše cenotvorba se pokaždé řídí zásadami Garance férové ceny. Nehýbeme uměle cenami a nechvástáme se
        přestřelenými procenty. U každého produktu{' '}
        <Typography bold>vždy najdete transparentní historii ceny</Typography>. Pokud je cena z nějakého důvodu vyšší
        než u konkurence, rozdíl v částce vám dorovnáme.
      </Typography>
      {hasLastMonth && <PriceHistoryActionBadges chartKind={chartKind} onChange={setChosenKind} />}
      {/* Another chart starts at its left end. */}
      <ScrollView key={chartKind} horizontal contentContainerStyle={styles.chart}>
        <PriceChart data={points[chartKind]} />
      </ScrollView>
    </>
  )
}

type PriceHistoryActionBadgesProps = { chartKind: ChartKind; onChange: (kind: ChartKind) => void }

const PriceHistoryActionBadges = ({ chartKind, onChange }: PriceHistoryActionBadgesProps) => {
  const inactiveColor = useColors()['text-price-history-inactive']
  return (
    <View role="radiogroup" style={styles.badges}>
      {(Object.keys(CHART_KINDS) as ChartKind[]).map((kind) => {
        const isActive = kind === chartKind
        return (
          <Pressable
            key={kind}
            role="radio"
            aria-checked={isActive}
            {...choiceKeys(() => onChange(kind))}
            hitSlop={8}
            onPress={() => onChange(kind)}
            style={[styles.badge, isActive && styles.activeBadge]}
          >
            <Typography center color={isActive ? colors.white : inactiveColor}>
              {CHART_KINDS[kind]}
            </Typography>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  chart: { alignItems: 'center' },
  badges: { flexDirection: 'row', marginTop: gap.gap16, marginBottom: gap.gap12, marginHorizontal: gap.gap8 },
  badge: {
    flex: 1,
    justifyContent: 'center',
    marginHorizontal: gap.gap8,
    paddingHorizontal: gap.gap8,
    paddingVertical: gap.gap4,
    borderRadius: 3,
  },
  activeBadge: { backgroundColor: colors.navyDarken2 },
})
