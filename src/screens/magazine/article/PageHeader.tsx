import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IconPlimLogo } from '@/components/icons/logos'
import { SYSTEM } from '@/core/system'
import { useScreenStatusBar } from '@/platform/frame/statusBar'
import { BasketButton } from '@/shop/header/BasketButton'
import { HeaderIcon } from '@/shop/header/HeaderIcon'
import { HeaderLogo } from '@/shop/header/HeaderLogo'
import { colors, zIndex } from '@/theme/tokens'

export const BAR_HEIGHT = 50

type PageHeaderProps = {
  /** Lets the picture below show through. */
  isTransparent?: boolean
  withHeaderTitle?: boolean
  /** The product that the article was opened from. */
  productId?: string
}

/** The article page's own header. It stands over the page and reaches under the status bar. */
export const PageHeader = ({ isTransparent = false, withHeaderTitle = true, productId }: PageHeaderProps) => {
  const navigation = useNavigation()
  const { top } = useSafeAreaInsets()
  useScreenStatusBar('light', SYSTEM.isAndroid ? colors.black : colors.transparent)
  // Names the main tabs: an article that was opened from a product stands in tabs of its own, and `PlimMag` alone would
  // open there.
  const openMagazine = () =>
    navigation.navigate('RootTabNavigator', { screen: 'PlimTab', params: { screen: 'PlimMag' } })
  const goBack = () => {
    if (productId && SYSTEM.isIos) {
      navigation.navigate('RootProductDetail', { item: { id: productId } })
    } else {
      navigation.goBack()
    }
  }

  return (
    <View
      style={[
        styles.bar,
        { height: top + BAR_HEIGHT, paddingTop: top },
        !isTransparent && { backgroundColor: colors.redDarken2 },
      ]}
    >
      <HeaderIcon isInPlimMag onPress={goBack} testID="testIDHeaderGoBackButton" />
      {withHeaderTitle ? (
        <HeaderLogo Icon={IconPlimLogo} iconColor={colors.white} isInPlim onPress={openMagazine} />
      ) : (
        <View style={styles.middle} />
      )}
      <BasketButton isInPlimMag onPress={() => navigation.navigate('RootBasket')} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: zIndex.sticky,
    flexDirection: 'row',
    alignItems: 'center',
  },
  middle: { flex: 1 },
})
