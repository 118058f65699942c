import { StyleSheet } from 'react-native'
import type { MagazineArticle } from '@/api/records/article'
import { Pressable } from '@/components/buttons/Pressable'
import { IconDefaultCategory } from '@/components/pictures/images'
import { Typography } from '@/components/texts/Typography'
import { PlainPicture } from '@/platform/views/plain'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useOpenArticle } from './useOpenArticle'

type ProductArticleProps = {
  article: Pick<MagazineArticle, 'id' | 'title' | 'pictureUrl'>
  productId: string
}

/** An article about a product, as a row that opens it. */
export const ProductArticle = ({ article: { id, title, pictureUrl }, productId }: ProductArticleProps) => {
  const openArticle = useOpenArticle()

  return (
    <Pressable role="button" onPress={() => openArticle({ id, productId })} style={styles.row}>
      <PlainPicture uri={pictureUrl} fallback={IconDefaultCategory} style={styles.picture} />
      <Typography color={useColors()['text-secondary']} style={styles.title}>
        {title}
      </Typography>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 80, height: 49 },
  title: { flex: 1, marginLeft: gap.gap12 },
})
