import type { PropsWithChildren } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { TechQuestionProductRecord } from '@/api/records/technicalQuestion'
import { Pressable } from '@/components/buttons/Pressable'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { Empty } from '@/components/notices/Empty'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { PRODUCT_PLACEHOLDER } from './techQuestions'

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

type TechQuestionsSearchProductsProps = PropsWithChildren<{
  /** Absent until a search has been answered. */
  data?: TechQuestionProductRecord[]
  searchText: string
  setSearchText: (text: string) => void
  onPress: (product: TechQuestionProductRecord) => void
}>

/** Finds a product by its name or code. The children tell of a search that is under way or has failed. */
export const TechQuestionsSearchProducts = ({
  data,
  searchText,
  setSearchText,
  onPress,
  children,
}: TechQuestionsSearchProductsProps) => (
  <>
    <View style={styles.field}>
      <DebouncedSearchInput placeholder={PRODUCT_PLACEHOLDER} onSearchChange={setSearchText} withMargin={false} />
    </View>
    {searchText !== '' && (
      <>
        {children}
        {data && (
          <FlatList
            data={getRecords(data)}
            keyExtractor={({ id }) => id}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            ListEmptyComponent={<Empty title="Žádné produkty" action="home" />}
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
