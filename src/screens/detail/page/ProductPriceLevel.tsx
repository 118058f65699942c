import { StyleSheet, View } from 'react-native'
import { IconB2bSale } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { colors, gap } from '@/theme/tokens'

/** What everybody pays. */
const BASE_LEVEL = 'EU'

export const ProductPriceLevel = ({ priceLevel }: { priceLevel?: string }) =>
  !priceLevel || priceLevel === BASE_LEVEL ? null : (
    <View style={styles.row}>
      <IconB2bSale size={17} color={colors.gray} />
      <Typography caption bold gray numberOfLines={1} style={styles.text}>
        {priceLevel} cenová hladina
      </Typography>
    </View>
  )

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, marginLeft: gap.gap8 },
})
