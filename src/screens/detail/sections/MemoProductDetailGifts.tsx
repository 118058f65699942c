import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { VirtualHook } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { IconExternal } from '@/components/icons/icons'
import { ImageWithLoader, type ImageWithLoaderSource } from '@/components/pictures/ImageWithLoader'
import { IconDefaultCategory } from '@/components/pictures/images'
import { Typography } from '@/components/texts/Typography'
import { openURL } from '@/core/links'
import { useOpenArticle } from '@/shop/magazine/useOpenArticle'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'
import { ProductDetailSection } from './parts/ProductDetailSection'

type BonusProductItem = {
  id: string
  title: string
  source?: ImageWithLoaderSource
  onPress?: () => void
  link?: string
  linkType?: string
}

const EXTERNAL_LINKS = ['ABSOLUTE_OTHER', 'EXTERNAL']

const BonusProduct = ({ item: { title, source, onPress, link, linkType } }: { item: BonusProductItem }) => {
  const colors = useColors()
  const Row = onPress ? Pressable : View

  return (
    <Row {...(onPress && { role: 'button', onPress })} style={styles.row}>
      <ImageWithLoader source={source ?? IconDefaultCategory} width={40} height={40} />
      <Typography color={colors[onPress || link ? 'link-primary' : 'text-primary']} style={styles.title}>
        {title}
      </Typography>
      {!!link && !!linkType && EXTERNAL_LINKS.includes(linkType) && (
        <IconExternal size={16} color={colors['text-secondary']} />
      )}
    </Row>
  )
}

export const BonusProducts = ({ data }: { data: BonusProductItem[] }) => (
  <View style={styles.rows}>
    {data.map((item) => (
      <BonusProduct key={item.id} item={item} />
    ))}
  </View>
)

/** What the customer gets with the product: other products, a subscription, an article. */
export const MemoProductDetailGifts = ({ detail: { product } }: SectionProps) => {
  const openProduct = useOpenProduct()
  const openArticle = useOpenArticle()

  const getHookPress = ({ articleId, link }: VirtualHook) => {
    if (articleId) {
      return () => openArticle({ id: articleId })
    }
    return link ? () => openURL(link) : undefined
  }
  const products = getRecords(product.relatedProducts).map((related) => ({
    id: related.id,
    title: related.name,
    source: related.thumbUrl ? { uri: related.thumbUrl } : undefined,
    onPress: () => openProduct(related),
  }))
  const hooks = getRecords(product.virtualHooks).map((hook) => ({
    id: hook.articleId || hook.title,
    title: hook.title,
    source: hook.pictureUrl ? { uri: hook.pictureUrl } : undefined,
    onPress: getHookPress(hook),
    link: hook.link,
    linkType: hook.linkType,
  }))
  const gifts = [...products, ...hooks]

  // An assembled product lists its parts as related products too. They are no gifts.
  return gifts.length > 0 && !product.vanillaData ? (
    <ProductDetailSection title={product.relatedProductsAndVirtualHooksTitle}>
      <BonusProducts data={gifts} />
    </ProductDetailSection>
  ) : null
}

const styles = StyleSheet.create({
  rows: { rowGap: gap.gap20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, marginHorizontal: gap.gap12 },
})
