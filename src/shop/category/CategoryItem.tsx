import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CategoryNode } from '@/api/records/category'
import { Pressable } from '@/components/buttons/Pressable'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { Typography } from '@/components/texts/Typography'
import { useFrame } from '@/platform/frame/frame'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getCategorySVGIcon, getImageSource } from './categoryPictures'
import { useOncePress } from './useOncePress'

export type PressedCategory = Pick<CategoryNode, 'id' | 'name' | 'type' | 'externalId' | 'seoTitle'>

export type CategoryItemProps = PressedCategory &
  Pick<CategoryNode, 'imgUrl' | 'productCount'> & {
    /** The name alone, for a listing whose products matter more. */
    onlySmall?: boolean
    onPress: (category: PressedCategory) => void
  }

/** One of three categories in a row. */
export const MemoCategoryItem = ({
  id,
  name,
  type,
  imgUrl,
  externalId,
  seoTitle,
  onlySmall,
  onPress,
}: CategoryItemProps) => (
  <Pressable
    role="link"
    onPress={useOncePress(() => onPress({ id, name, type, externalId, seoTitle }))}
    style={styles.cell}
    testID="testIDCategoryTile"
  >
    {onlySmall ? (
      <MemoSmallCategoryItemWithCount name={name} type={type} />
    ) : (
      <MemoBigCategoryItem name={name} imgUrl={imgUrl} />
    )}
  </Pressable>
)

export const MemoBigCategoryItem = ({ name, imgUrl }: Pick<CategoryNode, 'name' | 'imgUrl'>) => {
  const themeColors = useColors()
  const Icon = getCategorySVGIcon(name)

  return (
    <View style={[styles.big, { backgroundColor: themeColors['background-tertiary'] }]}>
      <View style={styles.picture}>
        {Icon ? (
          <View style={styles.icon}>
            <Icon size={40} color={themeColors['icon-tertiary']} />
          </View>
        ) : (
          <View style={styles.photo}>
            <ImageWithLoader source={getImageSource({ name, imgUrl })} />
            <View style={styles.veil} />
          </View>
        )}
      </View>
      <View style={styles.bigName}>
        <Typography size={14} center numberOfLines={2} ellipsizeMode="tail">
          {name}
        </Typography>
      </View>
    </View>
  )
}

export const MemoSmallCategoryItemWithCount = ({ name, type }: Pick<CategoryNode, 'name' | 'type'>) => {
  const themeColors = useColors()
  return (
    <MemoSmallCategoryItem type={type}>
      <Typography
        size={12}
        numberOfLines={2}
        ellipsizeMode="tail"
        color={type === 'category' ? themeColors['text-primary'] : colors.grayDarken3}
      >
        {name}
      </Typography>
    </MemoSmallCategoryItem>
  )
}

/** Articles among the categories stand out by their colour. */
export const MemoSmallCategoryItem = ({ type, children }: PropsWithChildren<Pick<CategoryNode, 'type'>>) => {
  const ground = useColors()['background-quaternary']
  // On a narrow phone the longest words would break.
  const paddingHorizontal = useFrame().width < 360 ? gap.gap8 : gap.gap16
  return (
    <View
      style={[
        styles.small,
        { paddingHorizontal, backgroundColor: type === 'category' ? ground : colors.orangeLighten6 },
      ]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { width: '33%', paddingHorizontal: gap.gap4 },
  big: { width: '100%', height: 135, padding: 10, paddingBottom: 3, marginBottom: gap.gap12, borderRadius: 12 },
  picture: { height: 72, marginBottom: 5, flexDirection: 'row', justifyContent: 'center' },
  icon: { alignSelf: 'flex-end', paddingBottom: gap.gap12 },
  photo: {
    width: '100%',
    height: '100%',
    borderRadius: sizes.radius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.03)' },
  bigName: { padding: 3 },
  small: {
    height: 50,
    marginBottom: gap.gap8,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
  },
})
