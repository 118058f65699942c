import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { useHistoryState } from '@/shop/history/HistoryProvider'
import type { BrowsedProduct } from '@/shop/history/historyStorage'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type LastItemsProps = { onSearchPhrasePress: (phrase: string) => void }

/** What the customer searched and looked at last. */
export const LastItems = ({ onSearchPhrasePress }: LastItemsProps) => {
  const { lastSearchedPhrases, lastBrowsedProducts } = useHistoryState()

  return (
    <ScrollView
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      testID="testIDLastItems"
    >
      {lastSearchedPhrases.length > 0 && (
        <>
          <Title text="Naposledy jste hledali" />
          <View style={styles.phrases}>
            {lastSearchedPhrases.map(({ id }) => (
              <Phrase key={id} phrase={id} onPress={() => onSearchPhrasePress(id)} />
            ))}
          </View>
        </>
      )}
      {lastBrowsedProducts.length > 0 && (
        <>
          <Title text="Naposledy navštívené produkty" />
          <View style={styles.products}>
            {lastBrowsedProducts.map((product, index) => (
              <Product key={product.id} product={product} isFirst={index === 0} />
            ))}
          </View>
        </>
      )}
    </ScrollView>
  )
}

const Title = ({ text }: { text: string }) => (
  <Typography h4 bold role="heading">
    {text}
  </Typography>
)

const Phrase = ({ phrase, onPress }: { phrase: string; onPress: () => void }) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={[styles.phrase, { backgroundColor: useColors()['background-last-searched'] }]}
  >
    <Typography caption testID="testIDLastSearchedPhrase">
      {phrase}
    </Typography>
  </Pressable>
)

const Product = ({ product, isFirst }: { product: BrowsedProduct; isFirst: boolean }) => {
  const openProduct = useOpenProduct()
  const borderColor = useColors()['border-productTile']

  return (
    <Pressable
      role="link"
      onPress={() => openProduct(product)}
      style={[styles.product, { borderColor }, !isFirst && styles.line]}
    >
      <ProductPicture uri={product.thumbUrl} width={86} height={60} style={styles.picture} />
      <Typography style={styles.name} testID="testIDLastBrowsedProductName">
        {product.name}
      </Typography>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.screenHorizontalPadding },
  phrases: { flexDirection: 'row', flexWrap: 'wrap', marginTop: gap.gap12, marginBottom: gap.gap4 },
  phrase: { padding: gap.gap12, marginRight: gap.gap8, marginBottom: gap.gap8, borderRadius: sizes.radius },
  products: { marginVertical: 10 },
  product: { flexDirection: 'row', alignItems: 'center', paddingVertical: gap.gap4 },
  line: { borderTopWidth: 1 },
  picture: { width: 98, paddingVertical: gap.gap12, marginRight: gap.gap16 },
  name: { flex: 1 },
})
