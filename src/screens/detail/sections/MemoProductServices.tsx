import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { SellingOption, SellingOptionGroup } from '@/api/records/sellingOption'
import { IconButton } from '@/components/buttons/IconButton'
import { IconInfo } from '@/components/icons/icons'
import { CheckBoxRow } from '@/components/inputs/CheckBox'
import { useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { ServiceArticle } from '@/shop/cart/item/ServiceArticle'
import {
  findTickedOption,
  getDetailOptions,
  useSellingOptionsSelectedDetailIds,
  useSellingOptionsToggleDetailOption,
} from '@/shop/cart/sellingOptions'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'
import { ProductDetailSection } from './parts/ProductDetailSection'

const ArticleButton = ({ title, html }: { title: string; html: string }) => {
  const article = useModal()

  return (
    <>
      <IconButton
        icon={IconInfo}
        label={`Informace: ${title}`}
        size={16}
        color={useColors()['icon-primary']}
        onPress={article.open}
        style={styles.info}
      />
      <ServiceArticle isVisible={article.isVisible} close={article.close} title={title} html={html} />
    </>
  )
}

type MemoProductServiceItemProps = {
  option: SellingOption
  group: SellingOptionGroup
  isChosen: boolean
  onPress: () => void
}

const MemoProductServiceItem = ({ option, group, isChosen, onPress }: MemoProductServiceItemProps) => (
  <View style={styles.row}>
    <CheckBoxRow checked={isChosen} onPress={onPress} style={styles.option} testID="testIDProductDetailServiceOption">
      <Typography style={styles.label} testID="testIDServiceLabel">
        {option.label} za <Typography bold>{getPriceAdvanced({ price: option.price?.fullPriceInclVat })}</Typography>
      </Typography>
    </CheckBoxRow>
    {!!group.articleTitle && !!group.articleHtml && (
      <ArticleButton title={group.articleTitle} html={group.articleHtml} />
    )}
  </View>
)

type ProductServicesProps = {
  groups?: SellingOptionGroup[] | null
  productId: string
  onServicesSelected: (optionId: string) => void
}

export const ProductServices = ({ groups, productId, onServicesSelected }: ProductServicesProps) => {
  const tickedIds = useSellingOptionsSelectedDetailIds(productId)

  return (
    <View style={styles.services} testID="testIDProductDetailServices">
      <ProductDetailSection title="Služby a pojištění">
        {getRecords(groups).map((group) => {
          const ticked = findTickedOption(group, tickedIds)

          const press = ({ id }: SellingOption) => {
            if (ticked && ticked.id !== id) {
              onServicesSelected(ticked.id)
            }
            onServicesSelected(id)
          }
          return getDetailOptions(group).map((option) => (
            <MemoProductServiceItem
              key={option.id}
              option={option}
              group={group}
              isChosen={option === ticked}
              onPress={() => press(option)}
            />
          ))
        })}
      </ProductDetailSection>
    </View>
  )
}

/** Services to tick. They go into the basket together with the product. */
export const MemoProductServices = ({ detail }: SectionProps) => {
  const productId = detail.product.id
  const toggle = useSellingOptionsToggleDetailOption()
  return (
    <ProductServices
      groups={detail.sellingOptionGroups}
      productId={productId}
      onServicesSelected={(optionId) => toggle(optionId, productId)}
    />
  )
}

const styles = StyleSheet.create({
  services: { marginTop: gap.gap8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  option: { flex: 1, paddingVertical: gap.gap4 },
  label: { flex: 1, marginLeft: gap.gap12 },
  info: { marginRight: -gap.gap12 },
})
