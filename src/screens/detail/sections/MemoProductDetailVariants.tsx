import { StyleSheet, View } from 'react-native'
import { SvgUri } from 'react-native-svg'
import { getRecords } from '@/api/getRecords'
import type { VariantGroup, VariantProduct } from '@/api/records/productDetail'
import { IconCheck } from '@/components/icons/icons'
import { ImageWithLoader, isVectorPicture } from '@/components/pictures/ImageWithLoader'
import { Typography } from '@/components/texts/Typography'
import { noop } from '@/core/presence'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { shareTickedServices } from '@/shop/cart/sellingOptions'
import { getAvailabilityStyle } from '@/shop/product/availability'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'
import { Choice, ChoiceField } from './parts/choices'

/** Some pictures come as a path on the shop's picture host. */
export const getVariantUrl = (address: string) =>
  /^([a-z][a-z\d+.-]*:)?\/\//i.test(address) ? address : `${BUILD_SETTINGS.imageHost}/${address.replace(/^\//, '')}`

/** The first picture, on white in both themes as all photos of products. */
const VariantPicture = ({ urls }: { urls: string[] }) => {
  const [address] = getRecords(urls)
  if (!address) {
    return null
  }
  const uri = getVariantUrl(address)
  const picture = <ImageWithLoader source={{ uri }} width={40} height={40} />
  return (
    <View style={styles.picture}>
      {isVectorPicture(uri) ? (
        // Grey where the drawing has no colours of its own. A tint would cover those, too.
        <SvgUri uri={uri} width={40} height={40} fill={colors.gray} onError={noop} fallback={picture} />
      ) : (
        picture
      )}
    </View>
  )
}

const VariantAvailability = ({ combinationAvailable, availableQuantity }: VariantProduct) => {
  const table = useColors()
  return combinationAvailable && availableQuantity ? (
    <Typography caption style={getAvailabilityStyle(table, availableQuantity.color)}>
      {availableQuantity.quantityText}
    </Typography>
  ) : (
    <Typography caption color={table['text-quinary']}>
      neexistující kombinace
    </Typography>
  )
}

const VariantSwitch = ({ group, productId }: { group: VariantGroup; productId: string }) => {
  const openProduct = useOpenProduct()
  const table = useColors()
  const products = getRecords(group.products)
  const currentVariant = products.find(({ current }) => current)

  const open = ({ current, combinationAvailable, id, title, pictureUrlList }: VariantProduct) => {
    if (!current && combinationAvailable) {
      const [address] = getRecords(pictureUrlList)
      shareTickedServices(productId, id)
      openProduct({ id, name: title, thumbUrl: address && getVariantUrl(address) })
    }
  }

  const renderVariants = (close: () => void) =>
    products.map((variant, index) => (
      <Choice
        key={variant.id}
        isChosen={variant.current}
        onPress={() => {
          close()
          open(variant)
        }}
        style={{ borderColor: table['border-tertiary'], borderTopWidth: index > 0 ? 1 : 0 }}
      >
        <VariantPicture urls={variant.pictureUrlList} />
        <View style={styles.texts}>
          <Typography bold>{variant.variantTitle}</Typography>
          <VariantAvailability {...variant} />
        </View>
        {variant.current && <IconCheck size={20} color={table['icon-primary']} />}
      </Choice>
    ))

  return (
    currentVariant && (
      <ChoiceField
        dialogTitle="Varianta"
        renderChoices={renderVariants}
        style={[styles.field, { borderColor: table['border-variant-switch'] }]}
      >
        <VariantPicture urls={currentVariant.pictureUrlList} />
        <View style={styles.texts}>
          <Typography caption>
            {group.name} ({products.length})
          </Typography>
          <Typography bold>{currentVariant.variantTitle}</Typography>
        </View>
      </ChoiceField>
    )
  )
}

/** The same product in other colours or with other equipment. */
export const MemoProductDetailVariants = ({ detail: { product } }: SectionProps) => (
  <>
    {product.variantGroup1 && <VariantSwitch group={product.variantGroup1} productId={product.id} />}
    {product.variantGroup2 && <VariantSwitch group={product.variantGroup2} productId={product.id} />}
  </>
)

const styles = StyleSheet.create({
  field: { borderWidth: 1, borderRadius: 3, paddingVertical: gap.gap8, paddingHorizontal: 10, marginBottom: 10 },
  picture: {
    width: 40,
    height: 40,
    marginRight: gap.gap12,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  texts: { flex: 1, marginRight: gap.gap12 },
})
