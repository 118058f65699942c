import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { IconHeart, IconHeartFull } from '@/components/icons/icons'
import { useFavoritesActions } from '@/data/FavoritesProvider'
import { PlainPressable, PlainView } from '@/platform/views/plain'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { colors, zIndex } from '@/theme/tokens'

/** A round heart over a tile. The press area is larger than the disc. */
export const HeartCircle = ({ id, style }: { id: string; style?: StyleProp<ViewStyle> }) => {
  const { checkIsInFavorites, toggleFavorite } = useFavoritesActions()
  const isFavorite = checkIsInFavorites(id)

  return (
    <PlainPressable
      role="button"
      aria-pressed={isFavorite}
      aria-label="Oblíbené"
      onPress={() => toggleFavorite(id)}
      style={[styles.pressArea, style]}
      testID="testIDHeartCircle"
    >
      <PlainView style={styles.disc}>
        {isFavorite ? <IconHeartFull size={15} /> : <IconHeart size={15} color={colors.gray} />}
      </PlainView>
    </PlainPressable>
  )
}

/** Only a signed-in customer has favourites. */
export const MemoProductHeartIcon = ({ id }: { id: string }) => useIsLoggedIn() && <HeartCircle id={id} />

const styles = StyleSheet.create({
  pressArea: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: zIndex.heartCircle,
  },
  disc: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)',
  },
})
