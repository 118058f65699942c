import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Template } from '@/components/page/Template'
import type { ScreenProps } from '@/navigation/routes'
import { ProductArticle } from '@/shop/magazine/ProductArticle'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** All articles about a product. */
export const RelatedArticlesPage = ({ route }: ScreenProps<'RootRelatedArticlesPage'>) => {
  const { articles, productId } = route.params
  const borderColor = useColors()['border-ArticleCard']

  return (
    <Template fullscreen animate={false}>
      {getRecords(articles).map((article) => (
        <View key={article.id} style={[styles.row, { borderColor }]}>
          <ProductArticle article={article} productId={productId} />
        </View>
      ))}
    </Template>
  )
}

const styles = StyleSheet.create({
  row: {
    marginHorizontal: sizes.screenHorizontalPadding,
    paddingVertical: gap.gap12,
    borderBottomWidth: 1,
  },
})
