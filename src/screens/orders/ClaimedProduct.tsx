import type { ComponentType, PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Pressable } from '@/components/buttons/Pressable'
import type { IconProps } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { gap } from '@/theme/tokens'

type ClaimedProductProps = PropsWithChildren<{
  product: ProductListItem
  /** Absent for goods without a page. */
  onProductPress?: () => void
  /** Absent for a state that this version does not know. */
  stateIcon?: { Icon: ComponentType<IconProps>; color: string }
  stateText: string
  stateTextColor?: string
}>

/**
 * Goods that went back to the shop, with the state of their complaint or return. Further lines are given as children.
 */
export const ClaimedProduct = ({
  product: { name, thumbUrl },
  onProductPress,
  stateIcon,
  stateText,
  stateTextColor,
  children,
}: ClaimedProductProps) => (
  <>
    <Pressable
      disabled={!onProductPress}
      onPress={onProductPress}
      style={styles.product}
      {...(onProductPress && { role: 'link' })}
    >
      <ProductPicture uri={thumbUrl} width={100} height={80} />
      <Typography h3 link={!!onProductPress} style={styles.text}>
        {name}
      </Typography>
    </Pressable>
    <View style={styles.state}>
      {stateIcon && <stateIcon.Icon size={18} color={stateIcon.color} />}
      <Typography caption bold color={stateTextColor} style={styles.text}>
        {stateText}
      </Typography>
    </View>
    {children}
  </>
)

const styles = StyleSheet.create({
  product: { flexDirection: 'row', alignItems: 'center', gap: gap.gap16 },
  state: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8 },
  text: { flex: 1 },
})
