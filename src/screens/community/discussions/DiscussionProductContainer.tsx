import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import type { DiscussionSubject } from '@/navigation/routes'
import { useOpenArticle } from '@/shop/magazine/useOpenArticle'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { getPriceAdvanced } from '@/shop/product/price'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type DiscussionProductContainerProps = {
  product: DiscussionSubject
  /** The product is an article. */
  isInPlimMag?: boolean
  isPressable?: boolean
}

/** The discussed product or article. A press opens it. */
export const DiscussionProductContainer = ({
  product,
  isInPlimMag = false,
  isPressable = true,
}: DiscussionProductContainerProps) => {
  const { id, name, thumbUrl, price, sellingState } = product
  const openProduct = useOpenProduct()
  const openArticle = useOpenArticle()
  const themeColors = useColors()
  const open = () => (isInPlimMag ? openArticle({ id }) : openProduct({ ...product, normalPrice: price }))

  return (
    !!name && (
      <Pressable
        disabled={!isPressable}
        onPress={open}
        style={[styles.row, { borderColor: themeColors['border-reviewsAndDiscussions'] }]}
        {...(isPressable && { role: 'link' })}
      >
        <ProductPicture uri={thumbUrl} width={40} height={40} />
        <View style={styles.text}>
          <Typography caption color={themeColors['text-secondary']}>
            {name}
          </Typography>
          {!isInPlimMag && sellingState !== 'NOT_SALEABLE' && (
            <Typography caption color={themeColors['text-timeline-black']}>
              {getPriceAdvanced({ price })}
            </Typography>
          )}
        </View>
      </Pressable>
    )
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap12,
    marginHorizontal: -sizes.screenHorizontalPadding,
    paddingHorizontal: sizes.screenHorizontalPadding,
    paddingVertical: gap.gap12,
    borderBottomWidth: 1,
  },
  text: { flex: 1, gap: gap.gap4 },
})
