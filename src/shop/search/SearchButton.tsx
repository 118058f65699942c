import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconSearch } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const inputPlaceholder = 'Hledat sluchátka, telefon, pevný disk'

type MemoSearchButtonProps = { text?: string; onPress: () => void }

/** Looks like a search field and leads to it. */
export const MemoSearchButton = ({ text = inputPlaceholder, onPress }: MemoSearchButtonProps) => {
  const themeColors = useColors()
  return (
    <Pressable role="button" onPress={onPress} style={styles.button} testID="testIDHomepageSearchBar">
      <View style={[styles.bar, { backgroundColor: themeColors['background-SearchButton'] }]}>
        <IconSearch size={20} color={themeColors['icon-SearchButton']} />
        <Typography size={sizes.font} color={themeColors['text-SearchButton']} numberOfLines={1} style={styles.text}>
          {text}
        </Typography>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { marginBottom: gap.gap12 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap12,
    borderRadius: border.radiusLarge,
    paddingHorizontal: gap.gap12,
    paddingVertical: gap.gap8,
  },
  text: { flex: 1, lineHeight: 22 },
})
