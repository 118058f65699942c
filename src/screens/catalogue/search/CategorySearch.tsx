import { useNavigation } from '@react-navigation/native'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { CategorySearchResult } from '@/api/records/category'
import { Pressable } from '@/components/buttons/Pressable'
import { IconRightArrow } from '@/components/icons/icons'
import { HR } from '@/components/layout/HR'
import { Spacer } from '@/components/layout/Spacer'
import { RecordBoundary } from '@/components/page/boundaries'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { SkeletonBlock } from '@/components/pictures/SkeletonBlock'
import { Typography } from '@/components/texts/Typography'
import { useApiInScreen } from '@/data/reading/useApi'
import type { ScreenProps } from '@/navigation/routes'
import { animateNextLayout } from '@/platform/motion/layoutAnimation'
import { MemoSmallCategoryItem } from '@/shop/category/CategoryItem'
import { getImageSource } from '@/shop/category/categoryPictures'
import { useOncePress } from '@/shop/category/useOncePress'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** The categories whose names match the search. They only help: when they cannot be read, nothing is said. */
export const CategorySearch = ({ searchText }: { searchText: string }) => {
  const { data, error } = useApiInScreen(CACHED_API.SEARCH_CATEGORY, searchText)
  const isSettled = !!data || !!error
  const [isShown, setIsShown] = useState(isSettled)
  const categories = getRecords(data)

  useEffect(() => {
    if (isSettled !== isShown) {
      animateNextLayout()
      setIsShown(isSettled)
    }
  }, [isSettled, isShown])

  if (!isSettled || !isShown) {
    return <CategorySearchSkeleton />
  }
  return (
    categories.length > 0 && (
      <>
        <View style={styles.categories}>
          {categories.map((category) => (
            <RecordBoundary key={category.id}>
              <CategorySearchItem categorySearch={category} />
            </RecordBoundary>
          ))}
        </View>
        <HR maxStretch />
        <Spacer height={12} />
      </>
    )
  )
}

const CategorySearchItem = ({ categorySearch }: { categorySearch: CategorySearchResult }) => {
  const { id, name, imgUrl, path } = categorySearch
  const color = useColors()['text-primary']
  const navigation = useNavigation<ScreenProps<'Search'>['navigation']>()
  const names = getRecords(path).flatMap((category) => category.name ?? [])
  const [parent, last] = [names.at(-2), names.at(-1)]

  const openCategory = useOncePress(() => navigation.navigate('SpecCategoryList', { name, id }))

  return (
    <Pressable role="link" onPress={openCategory} style={styles.item} testID="testIDCategorySearchItem">
      <MemoSmallCategorySearchItem name={name} imgUrl={imgUrl}>
        <Typography h4 numberOfLines={1} ellipsizeMode="tail" style={styles.label}>
          {parent && (
            <>
              {parent} <IconRightArrow size={8} color={color} />
            </>
          )}
          {last && ` ${last}`}
        </Typography>
      </MemoSmallCategorySearchItem>
    </Pressable>
  )
}

type SmallCategorySearchItemProps = PropsWithChildren<Pick<CategorySearchResult, 'name' | 'imgUrl'>>

const MemoSmallCategorySearchItem = ({ name, imgUrl, children }: SmallCategorySearchItemProps) => (
  <MemoSmallCategoryItem type="category">
    <View style={styles.picture}>
      <ImageWithLoader source={getImageSource({ name, imgUrl })} width={30} height={30} />
    </View>
    {children}
  </MemoSmallCategoryItem>
)

const CategorySearchSkeleton = () => (
  <View style={[styles.categories, styles.skeleton]}>
    {[190, 244, 233].map((width) => (
      <SkeletonBlock key={width} style={[styles.bar, { width }]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  categories: { paddingHorizontal: sizes.screenHorizontalPadding },
  item: { height: 62, alignSelf: 'flex-start', maxWidth: '100%' },
  picture: { width: 40, alignItems: 'center' },
  label: { flexShrink: 1 },
  skeleton: { height: 150, gap: gap.gap8 },
  bar: { height: 42, borderRadius: 8 },
})
