import { StyleSheet, View } from 'react-native'
import { IconB2bSale } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { useFrame } from '@/platform/frame/frame'
import { colors, gap, sizes } from '@/theme/tokens'

/** The price level of ordinary customers. */
const BASE_LEVEL = 'EU'

export const ProductPriceLevel = ({ priceLevel }: { priceLevel?: string }) => {
  // On a narrow phone, the text has to fit into half of the price bar.
  const size = useFrame().width < 360 ? 11 : sizes.caption

  return !priceLevel || priceLevel === BASE_LEVEL ? null : (
    <View style={styles.row}>
      <IconB2bSale size={size + 4} color={colors.gray} />
      <Typography size={size} bold gray numberOfLines={1} style={styles.text}>
        {priceLevel} cenová hladina
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, marginLeft: gap.gap8 },
})
