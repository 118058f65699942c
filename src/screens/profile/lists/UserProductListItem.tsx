import { StyleSheet, View } from 'react-native'
import type { UserProductList } from '@/api/records/userList'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { getCountWord } from '@/core/texts'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getListVariantIcon } from './productListVisibility'

export const getCountText = ({ productsCount }: Pick<UserProductList, 'productsCount'>) =>
  productsCount
    ? `${productsCount} ${getCountWord(productsCount, 'produkt', 'produkty', 'produktů')}`
    : 'V seznamu nejsou žádné produkty'

type UserProductListItemProps = { list: UserProductList; onListPress: () => void; withBorderBottom: boolean }

export const UserProductListItem = ({ list, onListPress, withBorderBottom }: UserProductListItemProps) => {
  const table = useColors()
  const { title, commentary, product } = list
  const VisibilityIcon = getListVariantIcon(list)

  return (
    <Pressable
      role="button"
      onPress={onListPress}
      style={[styles.row, withBorderBottom && { borderBottomWidth: 1, borderColor: table['border-tertiary'] }]}
    >
      <ProductPicture uri={product?.thumbUrl} width={PICTURE_SIZE} height={PICTURE_SIZE} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.title}>
          {VisibilityIcon && (
            <View>
              <VisibilityIcon size={15} color={table['icon-primary']} />
            </View>
          )}
          <Typography size={15} bold link numberOfLines={1} style={styles.name}>
            {title}
          </Typography>
        </View>
        <Typography size={13}>{getCountText(list)}</Typography>
        {commentary ? (
          <Typography size={13} numberOfLines={2}>
            {commentary}
          </Typography>
        ) : null}
      </View>
    </Pressable>
  )
}

const PICTURE_SIZE = 84

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: 100,
    paddingVertical: gap.gap8,
    marginHorizontal: sizes.screenHorizontalPadding,
  },
  picture: { width: '35%' },
  texts: { flex: 1, justifyContent: 'center', marginLeft: gap.gap12 },
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, marginLeft: gap.gap8 },
})
