import { StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Button } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { type DateValue, TimeUtils } from '@/core/TimeUtils'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { TileName } from '@/shop/product/TileName'
import { gap } from '@/theme/tokens'

type PurchaseTileProps = {
  product: ProductListItem
  dateLabel: string
  date: DateValue
  /** What can be done with the goods. */
  action: string
  onPress: () => void
}

/** Goods that the customer has bought. Half as wide as its row. */
export const PurchaseTile = ({ product, dateLabel, date, action, onPress }: PurchaseTileProps) => {
  const { name, thumbUrl } = product
  const day = TimeUtils.getLocalDate(date)
  return (
    <View style={styles.tile}>
      <ProductPicture uri={thumbUrl} width={83} height={83} />
      <TileName name={name} lines={3} />
      <View style={styles.end}>
        {day !== '' && (
          <Typography center size={12}>
            {dateLabel} {day}
          </Typography>
        )}
        <Button status="OUTLINED" aria-label={`${action}: ${name}`} onPress={onPress}>
          {action}
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { width: '50%', alignItems: 'center', gap: gap.gap8, paddingVertical: gap.gap16, paddingHorizontal: gap.gap8 },
  end: { flex: 1, justifyContent: 'flex-end', gap: gap.gap8 },
})
