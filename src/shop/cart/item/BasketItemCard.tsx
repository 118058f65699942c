import type { PropsWithChildren, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/buttons/IconButton'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCross } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type BasketItemCardProps = PropsWithChildren<{ isFaded?: boolean; withBottomMargin?: boolean }>

export const BasketItemCard = ({ isFaded, withBottomMargin, children }: BasketItemCardProps) => (
  <View
    style={[styles.card, { borderColor: useColors()['border-quaternary'] }, withBottomMargin && styles.apart]}
    testID="testIDItemInBasket"
  >
    <View style={isFaded && styles.faded}>{children}</View>
  </View>
)

type BasketItemHeaderProps = {
  uri?: string
  name: string
  price?: ReactNode
  onPress?: () => void
  remove: () => void
  crossSize?: number
  isFaded?: boolean
}

/** The product of a line, and the cross that takes it out of the basket. */
export const BasketItemHeader = ({
  uri,
  name,
  price,
  onPress,
  remove,
  crossSize = 20,
  isFaded,
}: BasketItemHeaderProps) => {
  const themeColors = useColors()

  return (
    <View style={styles.header}>
      <Pressable
        {...(onPress && { role: 'link' })}
        disabled={!onPress}
        onPress={onPress}
        style={[styles.product, isFaded && styles.faded]}
      >
        <ProductPicture uri={uri} width={75} height={50} />
        <View style={styles.texts}>
          <Typography link numberOfLines={3}>
            {name}
          </Typography>
          {price}
        </View>
      </Pressable>
      <IconButton
        icon={IconCross}
        label={`Odebrat z košíku: ${name}`}
        size={crossSize}
        color={themeColors[onPress ? 'icon-secondary' : 'icon-primary']}
        onPress={remove}
        style={styles.cross}
        testID="testIDRemoveItemFromBasket"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: border.radiusLarge, padding: gap.gap12 },
  apart: { marginBottom: gap.gap12 },
  faded: { opacity: 0.5 },
  header: { flexDirection: 'row', alignItems: 'flex-start' },
  product: { flex: 1, flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 1, marginLeft: gap.gap12 },
  // A finger needs more room than the cross takes, so its area reaches into the corner of the card.
  cross: { marginTop: -gap.gap12, marginRight: -gap.gap12 },
})
