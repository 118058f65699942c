import { StyleSheet } from 'react-native'
import { IconCompare, IconHeart, IconHeartFull } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { useFavoritesActions } from '@/data/FavoritesProvider'
import { PlainPressable } from '@/platform/views/plain'
import { useCompareAddProduct, useCompareRemoveProduct, useIsCompareProduct } from '@/shop/comparison/comparison'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type AddToFavoriteButtonProps = {
  /** The id of the product. */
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
    <PlainPressable
      role="button"
      aria-pressed={isFavorite}
      aria-label="Oblíbené"
      onPress={toggle}
      style={[iconButtonStyles.button, !withoutRightGap && iconButtonStyles.gapRight]}
      testID="testIDAddToFavoriteButton"
    >
      {isFavorite ? <IconHeartFull size={20} /> : <IconHeart size={20} color={table['text-primary']} />}
      {withTextLabel && <Typography marginLeft={gap.gap8}>Oblíbené</Typography>}
    </PlainPressable>
  )
}

type CompareIconProps = { onPress: () => void; isCompared?: boolean; isBusy?: boolean }

const CompareIcon = ({ onPress, isCompared = false, isBusy = false }: CompareIconProps) => (
  <PlainPressable
    role="button"
    aria-pressed={isCompared}
    aria-busy={isBusy}
    aria-label="Porovnat"
    onPress={onPress}
    style={iconButtonStyles.button}
    testID="testIDCompareButton"
  >
    <IconCompare size={16} color={useColors()[isCompared ? 'text-secondary' : 'text-primary']} />
  </PlainPressable>
)

const askToSignIn = () => Popup.show('Pro porovnání produktů se musíte nejdříve přihlásit.')

const CustomerCompareButton = ({ id }: { id: string }) => {
  const isCompared = useIsCompareProduct(id)
  const { add, isMutating: isAdding } = useCompareAddProduct()
  const { remove, isMutating: isRemoving } = useCompareRemoveProduct()
  const isBusy = isAdding || isRemoving
  const toggle = () => isBusy || void (isCompared ? remove(id) : add(id))

  return <CompareIcon onPress={toggle} isCompared={isCompared} isBusy={isBusy} />
}

/** Only a customer has a list to compare, so a guest's listing does not watch one. */
export const CompareButton = ({ id }: { id: string }) =>
  useIsLoggedIn() ? <CustomerCompareButton id={id} /> : <CompareIcon onPress={askToSignIn} />

/** The icons of a product's actions stand in press areas of a finger's size, which also keep them apart. */
export const iconButtonStyles = StyleSheet.create({
  button: { minWidth: 44, height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  gapRight: { marginRight: gap.gap4 },
})
