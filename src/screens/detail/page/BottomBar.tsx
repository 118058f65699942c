import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { PRICE_HEIGHT } from './sizes'

/** Stands over the lower edge of the page. */
export const BottomBar = ({ children }: PropsWithChildren) => {
  const table = useColors()
  const { bottom } = useSafeAreaInsets()
  const backgroundColor = useIsBlackFridayActive() ? colors.black : table['background-bottomPrice-container']
  const borderColor = table['background-secondary']

  return (
    <View
      style={[
        styles.bar,
        { minHeight: PRICE_HEIGHT + bottom, paddingBottom: bottom + gap.gap4, backgroundColor, borderColor },
      ]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: 1,
    paddingTop: gap.gap4,
    paddingHorizontal: sizes.screenHorizontalPadding,
    justifyContent: 'center',
  },
})
