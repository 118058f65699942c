import { ScrollView, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { TechQuestionProductRecord } from '@/api/records/technicalQuestion'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { useFrame } from '@/platform/frame/frame'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { TileName } from '@/shop/product/TileName'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type TechQuestionCarouselTileProps = { product: TechQuestionProductRecord; onPress: () => void }

const TechQuestionCarouselTile = ({ product: { name, thumbUrl }, onPress }: TechQuestionCarouselTileProps) => (
  <View style={[styles.tile, { width: useFrame().width * 0.4, borderColor: useColors()['border-productTile'] }]}>
    {/* The button does the same, and a screen reader needs only one. */}
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.product}>
      <ProductPicture uri={thumbUrl} width={100} height={83} />
      <TileName name={name} />
    </Pressable>
    <Button status="SECONDARY" aria-label={`Vybrat: ${name}`} onPress={onPress}>
      Vybrat
    </Button>
  </View>
)

type TechQuestionsCarouselProps = {
  title: string
  products: TechQuestionProductRecord[]
  onPress: (product: TechQuestionProductRecord) => void
}

/** Products to choose from. */
export const TechQuestionsCarousel = ({ title, products, onPress }: TechQuestionsCarouselProps) => {
  const quietColor = useColors()['text-quinary']
  const records = getRecords(products)

  return (
    <View style={styles.carousel}>
      <Typography header bold role="heading">
        {title}
      </Typography>
      {records.length > 0 ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.tiles}
        >
          {records.map((product) => (
            <RecordBoundary key={product.id}>
              <TechQuestionCarouselTile product={product} onPress={() => onPress(product)} />
            </RecordBoundary>
          ))}
        </ScrollView>
      ) : (
        <Typography color={quietColor}>Zatím tu nic není.</Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  carousel: { gap: gap.gap12, marginTop: gap.gap24 },
  // The row scrolls to the edges of the screen.
  row: { marginHorizontal: -sizes.screenHorizontalPadding },
  tiles: { gap: gap.gap8, paddingHorizontal: sizes.screenHorizontalPadding },
  tile: { minHeight: 210, padding: gap.gap8, borderWidth: 1, borderRadius: border.radiusLarge },
  product: { flex: 1, alignItems: 'center', gap: gap.gap8, marginBottom: gap.gap8 },
})
