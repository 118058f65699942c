import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { capitalize } from '@/core/texts'
import { getPlural } from '@/shop/discussion/getPlural'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** Sums up a discussion. */
export const ProductDetailDiscussion = ({ count, onPress }: { count: number; onPress: () => void }) => {
  const themeColors = useColors()
  const color = themeColors['text-box-secondary']

  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={[
        styles.tile,
        { borderColor: themeColors['border-box-secondary'], backgroundColor: themeColors['background-box-secondary'] },
      ]}
    >
      <View style={styles.count}>
        {count > 0 && (
          <Typography h1 bold center marginBottom={gap.gap4} color={color}>
            {count}
          </Typography>
        )}
        <Typography bold center height={22} size={count === 0 ? sizes.font : sizes.caption} color={color}>
          {capitalize(getPlural(count)).replace(' ', '\n')}
        </Typography>
      </View>
      <View style={styles.call}>
        <Typography bold caption color={themeColors['text-box-secondary-link']}>
          {count === 0 ? 'Zeptat se' : 'Zobrazit'}
        </Typography>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  tile: { aspectRatio: 1.3, borderWidth: 1, borderRadius: border.radiusLarge, padding: gap.gap8 },
  count: { flex: 2, alignItems: 'center', justifyContent: 'center' },
  call: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
