import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { MagazineMenuEntry } from '@/api/records/article'
import { Button } from '@/components/buttons/Button'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { gap, sizes } from '@/theme/tokens'
import { ArticleList } from './ArticleList'
import { RedMenuPlimSubCategory } from './MagazineMenus'

/** One topic of the magazine: its kinds of articles and what is read most. */
export const PlimMagRedMenuSubCategoryPage = ({ navigation, route }: ScreenProps<'PlimMagRedMenuSubCategory'>) => {
  const { tag, children, topArticles } = route.params.category
  const articles = getRecords(topArticles)

  const openEntry = ({ title, category, subCategory, tag: entryTag }: MagazineMenuEntry) => {
    if (category && subCategory) {
      navigation.navigate('PlimMagSubCategoryArticles', { title, subCategory, category })
    } else if (!category && !subCategory && entryTag) {
      navigation.navigate('TagPage', { tag: entryTag })
    }
  }

  return (
    <Template fullscreen scrollable={false} animate={false}>
      <ArticleList
        articles={articles}
        bigCount={articles.length}
        header={
          <View style={styles.header}>
            <RedMenuPlimSubCategory data={getRecords(children)} onPress={openEntry} />
            {articles.length > 0 && (
              <Typography header bold role="heading" style={styles.heading}>
                Zrovna letí
              </Typography>
            )}
          </View>
        }
        footer={
          <Button status="PLIMMAG" onPress={() => navigation.navigate('TagPage', { tag })} style={styles.more}>
            Chci další články
          </Button>
        }
      />
    </Template>
  )
}

const styles = StyleSheet.create({
  header: { paddingVertical: gap.gap16, gap: gap.gap28 },
  heading: { marginHorizontal: sizes.screenHorizontalPadding },
  more: { marginHorizontal: sizes.screenHorizontalPadding, marginBottom: gap.gap28 },
})
