import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View, type ViewProps } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { Button } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { useBlackFridayFullListUrlTitle } from '@/state/customer/webConfigHooks'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const PIXEL = 5
const COPIES = 5
/** How many pixels hang from the top in each column, and the loose ones below them. */
const COLUMNS = [1, 2, 1, 1, 2, 2, 1, 2, 1, 1, 2, 1, 2, 2, 1, 1, 2, 1, 1, 2, 1, 1]
const LOOSE = [3, 9, 16]
const STRIP = { width: COPIES * COLUMNS.length * PIXEL, height: 3 * PIXEL }

const repeat = (columns: number[], shift = 0) =>
  Array.from({ length: COPIES }, (_, copy) => columns.map((column) => column + copy * shift)).flat()

/** One path, because the band would shine through between separate shapes. */
const TORN_EDGE = [
  'M0 0',
  ...repeat(COLUMNS).map((count, column) => `V${count * PIXEL}H${(column + 1) * PIXEL}`),
  'V0Z',
  ...repeat(LOOSE, COLUMNS.length).map((column) => `M${column * PIXEL} ${2 * PIXEL}h${PIXEL}v${PIXEL}h-${PIXEL}z`),
].join('')

/** Draws the background of the page into the band, so that the band looks torn. */
const Edge = ({ style }: Pick<ViewProps, 'style'>) => {
  const fill = useColors()['background-primary']
  return (
    <View style={[styles.edge, style]} aria-hidden>
      <Svg width={STRIP.width} height={STRIP.height}>
        <Path d={TORN_EDGE} fill={fill} fillRule="evenodd" />
      </Svg>
    </View>
  )
}

/** Leads to all products of a running Black Friday event. */
export const BlackFridayBanner = ({ categoryId }: { categoryId: string }) => {
  const { navigate } = useNavigation()
  const title = useBlackFridayFullListUrlTitle()
  const openProducts = () => navigate('SpecCategoryList', { id: categoryId, name: title || 'Black Friday na Ryxshop' })

  return (
    <View style={styles.band} testID="testIDBlackFridayBanner">
      <View style={styles.ground} />
      <Edge />
      <View style={styles.content}>
        <View>
          <Typography bold center white size={30} height={28}>
            BLACK
          </Typography>
          <Typography bold center size={26} height={26} color={colors.redLighten2}>
            FRIDAY
          </Typography>
        </View>
        <Typography h2 bold white marginTop={gap.gap20}>
          Bez falešných slev
        </Typography>
        <Button onPress={openProducts} style={styles.button}>
          Zobrazit produkty
        </Button>
      </View>
      <Edge style={styles.bottomEdge} />
    </View>
  )
}

const styles = StyleSheet.create({
  band: { height: 244, marginVertical: gap.gap20, overflow: 'hidden' },
  // Lies 1 px inside the band. Where the scale is no whole number, a hairline would otherwise show above the torn edge.
  ground: { position: 'absolute', top: 1, bottom: 1, left: 0, right: 0, backgroundColor: colors.black },
  edge: { height: STRIP.height, overflow: 'hidden' },
  bottomEdge: { transform: [{ rotate: '180deg' }] },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', right: 50 },
  button: { width: 147, paddingHorizontal: 0, marginTop: gap.gap32 },
})
