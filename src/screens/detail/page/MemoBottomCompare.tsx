import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCompare } from '@/components/icons/icons'
import { RoundBadge } from '@/components/notices/badges'
import { useCompareDataCount, useIsCompareProduct } from '@/shop/comparison/comparison'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { PRICE_HEIGHT } from './sizes'

/** Leads from a compared product to the comparison. */
export const MemoBottomCompare = ({ id }: { id: string }) => {
  const { navigate } = useNavigation()
  const table = useColors()
  const count = useCompareDataCount()
  const isCompared = useIsCompareProduct(id)
  const bottom = useSafeAreaInsets().bottom + PRICE_HEIGHT + gap.gap12

  return (
    !!count &&
    isCompared && (
      <Pressable
        role="button"
        aria-label={`Porovnání produktů, ${count}`}
        onPress={() => navigate('RootProductCompare')}
        style={[styles.button, { bottom, backgroundColor: table['background-button-compare'] }]}
        testID="testIDBottomCompare"
      >
        <IconCompare size={20} color={colors.white} />
        <RoundBadge count={count} style={styles.count} />
      </Pressable>
    )
  )
}

const SIZE = 46

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: gap.gap12,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { top: -2, right: -2 },
})
