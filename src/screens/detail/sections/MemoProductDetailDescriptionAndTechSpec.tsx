import { StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { TechSpecGroup } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { useWebConfigData } from '@/data/webConfig'
import { gap } from '@/theme/tokens'
import type { SectionProps } from '../page/section'
import { BetterStockContainer } from './parts/BetterStockContainer'
import { ProductDetailSection, SectionLink } from './parts/ProductDetailSection'

const TechSpecItem = ({ name, value }: { name: string; value: string }) => (
  <Pressable role="button" onPress={() => copyText(value)} style={styles.parameter}>
    <Typography>
      {name}: <Typography bold>{value}</Typography>
    </Typography>
  </Pressable>
)

const MemoTechSpecList = ({ items }: Pick<TechSpecGroup, 'items'>) =>
  getRecords(items).map(({ name, value }) => <TechSpecItem key={name} name={name} value={value} />)

/** The beginning of the description and of the parameters, each with the way to the whole. */
export const MemoProductDetailDescriptionAndTechSpec = ({ detail: { product } }: SectionProps) => {
  const openAbove = useOpenAbove()
  const isComparisonEnabled = useWebConfigData().data?.['webConfigurationBean.featureComparisonEnabled'] === true
  const { shortDescription, productDetailDesc, underDescriptionInfoboxes, warrantyNote } = product
  const techSpec = getRecords(product.productTechSpecs)
  const [firstGroup] = techSpec

  return (
    <>
      {!!shortDescription && (
        <ProductDetailSection title="Popis">
          <Typography selectable>{shortDescription}</Typography>
          {!!productDetailDesc && (
            <SectionLink
              title="Zobrazit celý popis"
              onPress={() =>
                openAbove('RootProductDetailDesc', {
                  description: productDetailDesc,
                  underDescriptionInfoboxes,
                })
              }
            />
          )}
        </ProductDetailSection>
      )}
      {isComparisonEnabled && <BetterStockContainer productId={product.id} />}
      {firstGroup && (
        <ProductDetailSection title="Technické parametry" titleTestID="testIDTechParamsTest">
          <MemoTechSpecList items={firstGroup.items} />
          <SectionLink
            title="Zobrazit technické parametry"
            onPress={() => openAbove('RootProductDetailTechSpec', { techSpec, warrantyNote })}
          />
        </ProductDetailSection>
      )}
    </>
  )
}

const styles = StyleSheet.create({ parameter: { paddingVertical: gap.gap4 } })
