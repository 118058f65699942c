import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Path, Text as SvgText } from 'react-native-svg'
import type { PriceHistoryPoint } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { border, colors, fonts } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'
import { useContentWidth } from '@/theme/useContentWidth'
import { CHART_HEIGHT, createPriceLine, type PriceDot } from './priceLine'

const TOOLTIP_TIME = 3000

/** The history of a price as a line of steps. A pressed dot tells its price and day for a while. */
export const PriceChart = ({ data }: { data: PriceHistoryPoint[] }) => {
  const labelColor = useColors()['text-quinary']
  const lineColor = useTheme() === 'DARK' ? colors.redLighten2 : colors.redDarken2
  const { width, origin, path, dots, marks } = createPriceLine(data, useContentWidth())
  const [shownX, setShownX] = useState<number>()
  const shownDot = dots.find(({ x }) => x === shownX)

  useEffect(() => {
    if (shownX === undefined) {
      return
    }
    const timer = setTimeout(() => setShownX(undefined), TOOLTIP_TIME)
    return () => clearTimeout(timer)
  }, [shownX])

  return (
    <View style={[styles.chart, { width }]}>
      <Svg width={width} height={CHART_HEIGHT} aria-hidden>
        <Path d={`M${origin.x} 0V${origin.y}H${width}`} stroke={labelColor} strokeOpacity={0.4} fill="none" />
        {marks.map(({ y, text }) => (
          <SvgText
            key={y}
            x={origin.x - 12}
            y={y + 4}
            textAnchor="end"
            fontSize={10}
            fontFamily={fonts.Regular}
            fill={labelColor}
          >
            {text}
          </SvgText>
        ))}
        <Path d={path} stroke={lineColor} strokeWidth={3} strokeLinejoin="round" fill="none" />
        {dots.map(({ x, y }) => (
          <Circle key={x} cx={x} cy={y} r={6} fill={lineColor} stroke={colors.white} />
        ))}
        {dots.map(({ x, date }) => (
          <SvgText
            key={x}
            x={x + 4}
            y={origin.y + 16}
            transform={`rotate(-35 ${x + 4} ${origin.y + 16})`}
            textAnchor="end"
            fontSize={9}
            fontFamily={fonts.Regular}
            fill={labelColor}
          >
            {date}
          </SvgText>
        ))}
      </Svg>
      {dots.map(({ x, y, price, date }) => (
        <Pressable
          key={x}
          role="button"
          aria-label={[price, date].filter(Boolean).join(', ')}
          onPress={() => setShownX(x)}
          style={[styles.target, { left: x - TARGET / 2, top: y - TARGET / 2 }]}
        />
      ))}
      {shownDot && <ChartDecorator {...shownDot} />}
    </View>
  )
}

const ChartDecorator = ({ x, y, price, date }: PriceDot) => (
  <View
    role="status"
    pointerEvents="none"
    style={[styles.tooltip, { left: x, top: y + 10, backgroundColor: useColors()['background-primary'] }]}
  >
    <Typography h3 bold center numberOfLines={1}>
      {price}
    </Typography>
    <Typography caption gray center numberOfLines={1}>
      {date}
    </Typography>
  </View>
)

const TARGET = 40

const styles = StyleSheet.create({
  chart: { height: CHART_HEIGHT, marginRight: 30, marginVertical: 15 },
  target: { position: 'absolute', width: TARGET, height: TARGET },
  tooltip: {
    position: 'absolute',
    minWidth: 80,
    height: 60,
    // The middle of the tooltip stands under the dot, however long the price is.
    transform: 'translateX(-50%)',
    padding: 5,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.gray,
    borderRadius: border.radiusLarge,
  },
})
