import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Pressable } from '@/components/buttons/Pressable'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { ProductArticle } from '@/shop/magazine/ProductArticle'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'
import { ProductDetailSection } from './parts/ProductDetailSection'

const SHOWN_COUNT = 3

/** The words for the articles that are not shown, by the number of all. */
const getArticlesDeclension = (count: number) => (count > 4 && count < 8 ? 'články' : 'článků')

/** Magazine articles about the product. */
export const MemoProductArticles = ({ detail: { product } }: SectionProps) => {
  const openAbove = useOpenAbove()
  const color = useColors()['text-secondary']
  const articles = getRecords(product.articles)
  const count = articles.length
  // A fourth article is shown too, because the link to it would take as much room.
  const shownArticles = count === SHOWN_COUNT + 1 ? articles : articles.slice(0, SHOWN_COUNT)

  return (
    <ProductDetailSection title="Související články">
      <View style={styles.articles}>
        {shownArticles.map((article) => (
          <ProductArticle key={article.id} article={article} productId={product.id} />
        ))}
      </View>
      {count > shownArticles.length && (
        <Pressable
          role="button"
          onPress={() => openAbove('RootRelatedArticlesPage', { articles, productId: product.id })}
          style={styles.more}
        >
          <Typography color={color}>
            Zobrazit {count < 8 ? 'další' : 'dalších'}{' '}
            <Typography bold color={color}>
              {count - SHOWN_COUNT} {getArticlesDeclension(count)}
            </Typography>
          </Typography>
        </Pressable>
      )}
    </ProductDetailSection>
  )
}

const styles = StyleSheet.create({
  articles: { rowGap: gap.gap12, marginBottom: gap.gap8 },
  more: { minHeight: 44, justifyContent: 'center' },
})
