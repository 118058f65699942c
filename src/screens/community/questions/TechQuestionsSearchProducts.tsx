import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { TechQuestionProductRecord } from '@/api/records/technicalQuestion'
import { Pressable } from '@/components/buttons/Pressable'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { Empty } from '@/components/notices/Empty'
import { PartFailure } from '@/components/notices/PartFailure'
import { RecordBoundary } from '@/components/page/boundaries'
import { LoadingLayout } from '@/components/page/LoadingLayout'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { PRODUCT_PLACEHOLDER, useSearchProductsTechQuestionsData } from './techQuestions'

type TechQuestionProductTileProps = { product: TechQuestionProductRecord; onPress: () => void }

const TechQuestionProductTile = ({ product, onPress }: TechQuestionProductTileProps) => {
  const themeColors = useColors()
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={[styles.tile, { borderColor: themeColors['background-secondary'] }]}
    >
      <ProductPicture uri={product.thumbUrl} width={75} height={50} />
      <View style={styles.texts}>
        <Typography caption>{product.name}</Typography>
        <Typography size={12} color={themeColors['text-productTile-AdditionalInfo-secondary']}>
          {product.productCode}
        </Typography>
      </View>
    </Pressable>
  )
}

type TechQuestionsSearchProductsProps = { onPress: (product: TechQuestionProductRecord) => void }

/** Finds a product by its name or code. */
export const TechQuestionsSearchProducts = ({ onPress }: TechQuestionsSearchProductsProps) => {
  const [searchText, setSearchText] = useState('')
  const { found, hasFailed, retry } = useSearchProductsTechQuestionsData(searchText)
  const products = getRecords(found?.answer)

  return (
    <>
      <View style={styles.field}>
        <DebouncedSearchInput placeholder={PRODUCT_PLACEHOLDER} onSearchChange={setSearchText} withMargin={false} />
      </View>
      {searchText !== '' && (
        <>
          {hasFailed && <PartFailure text="Produkty se nepodařilo vyhledat." onRetry={retry} />}
          {!found && !hasFailed && <LoadingLayout hasDelay={false} />}
          {found && products.length === 0 && <Empty title="Žádné produkty" action="home" />}
          {products.length > 0 && (
            <FlatList
              data={products}
              keyExtractor={({ id }) => id}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={styles.list}
              renderItem={({ item }) => (
                <RecordBoundary>
                  <TechQuestionProductTile product={item} onPress={() => onPress(item)} />
                </RecordBoundary>
              )}
            />
          )}
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  field: { padding: sizes.screenHorizontalPadding },
  list: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap12,
    paddingVertical: gap.gap12,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: gap.gap4 },
})
