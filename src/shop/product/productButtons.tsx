import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCompare, IconHeart, IconHeartFull } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { useFavoritesActions } from '@/data/FavoritesProvider'
import { useCompareAddProduct, useCompareRemoveProduct, useIsCompareProduct } from '@/shop/comparison/comparison'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type AddToFavoriteButtonProps = {
  /** Of the product. */
  id: string
  withTextLabel?: boolean
  /** Runs before the change. */
  onPress?: () => void
  withoutRightGap?: boolean
}

export const AddToFavoriteButton = ({
  id,
  withTextLabel = true,
  onPress,
  withoutRightGap,
}: AddToFavoriteButtonProps) => {
  const table = useColors()
  const isLoggedIn = useIsLoggedIn()
  const { checkIsInFavorites, toggleFavorite } = useFavoritesActions()
  const isFavorite = checkIsInFavorites(id)

  const toggle = () => {
    if (!isLoggedIn) {
      Popup.show('Pro přidání produktu do oblíbených se musíte nejdříve přihlásit.')
      return
    }
    onPress?.()
    void toggleFavorite(id)
  }

  return (
    <Pressable
      role="button"
      aria-pressed={isFavorite}
      accessibilityLabel="Oblíbené"
      onPress={toggle}
      style={[iconButtonStyles.button, !withoutRightGap && iconButtonStyles.gapRight]}
      testID="testIDAddToFavoriteButton"
    >
      {isFavorite ? <IconHeartFull size={20} /> : <IconHeart size={20} color={table['text-primary']} />}
      {withTextLabel && <Typography marginLeft={gap.gap8}>Oblíbené</Typography>}
    </Pressable>
  )
}

export const CompareButton = ({ id }: { id: string }) => {
  const table = useColors()
  const isLoggedIn = useIsLoggedIn()
  const isCompared = useIsCompareProduct(id)
  const { add, isMutating: isAdding } = useCompareAddProduct()
  const { remove, isMutating: isRemoving } = useCompareRemoveProduct()

  const toggle = () => {
    if (isCompared) {
      void remove(id)
    } else if (isLoggedIn) {
      void add(id)
    } else {
      Popup.show('Pro porovnání produktů se musíte nejdříve přihlásit.')
    }
  }

  return (
    <Pressable
      role="button"
      aria-pressed={isCompared}
      aria-busy={isAdding || isRemoving}
      accessibilityLabel="Porovnat"
      onPress={() => isAdding || isRemoving || toggle()}
      style={iconButtonStyles.button}
      testID="testIDCompareButton"
    >
      <IconCompare size={16} color={table[isCompared ? 'text-secondary' : 'text-primary']} />
    </Pressable>
  )
}

/** The icons of a product's actions stand in press areas of a finger's size, which also keep them apart. */
export const iconButtonStyles = StyleSheet.create({
  button: { minWidth: 44, height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  gapRight: { marginRight: gap.gap4 },
})
