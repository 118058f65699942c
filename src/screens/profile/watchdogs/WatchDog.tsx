import { StyleSheet, View } from 'react-native'
import type { WatchDogItem } from '@/api/records/watchdog'
import { IconButton } from '@/components/buttons/IconButton'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCross } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getKindText, getPeriodText, getStockOrPriceInfo } from './watchdogInfo'

/** One watchdog: what it watches, until when, and the present stock or price. */
export const WatchDog = ({ item, remove }: { item: WatchDogItem; remove: () => void }) => {
  const openProduct = useOpenProduct()
  const themeColors = useColors()
  const { product, type, watcherPeriod, created, expired, note } = item
  const lines = [
    { label: 'Hlídání:', value: `${getKindText(type)} (${getPeriodText(watcherPeriod)})` },
    ...getStockOrPriceInfo(item),
    { label: 'Datum vytvoření:', value: TimeUtils.getLocalDate(created) },
    { label: 'Platný do:', value: TimeUtils.getLocalDate(expired) },
    ...(note ? [{ label: 'Poznámka:', value: note }] : []),
  ]

  return (
    <View style={[styles.card, { borderColor: themeColors['border-productTile'] }]}>
      <View style={[styles.header, { borderColor: themeColors['border-productTile'] }]}>
        <Pressable role="link" onPress={() => openProduct(product)} style={styles.product}>
          <ProductPicture uri={product.thumbUrl} width={40} height={40} />
          <Typography link size={15} height={22.5} numberOfLines={2} style={styles.name}>
            {product.name}
          </Typography>
        </Pressable>
        <IconButton
          icon={IconCross}
          label={`Zrušit hlídání: ${product.name}`}
          size={13}
          color={themeColors['icon-primary']}
          onPress={remove}
          style={styles.cross}
        />
      </View>
      <View style={styles.content}>
        {lines.map(({ label, value, isStrong, testID }) => (
          <Typography key={label} size={13} height={20} style={styles.line} testID={testID}>
            {label}{' '}
            <Typography size={13} bold={isStrong}>
              {value}
            </Typography>
          </Typography>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: border.radiusLarge, marginBottom: gap.gap16 },
  header: { height: 72, flexDirection: 'row', borderBottomWidth: 1, paddingLeft: gap.gap16 },
  product: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, marginLeft: gap.gap12 },
  // The cross stands 16 from the edge; the whole end of the row takes the press.
  cross: { height: '100%' },
  content: { paddingHorizontal: gap.gap16, paddingVertical: gap.gap12 },
  line: { marginBottom: gap.gap4 },
})
