import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BlueBox } from '@/components/notices/boxes'
import { SYSTEM } from '@/core/system'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { MemoBottomCompare } from './MemoBottomCompare'
import { MemoBottomPrice } from './MemoBottomPrice'
import { MemoMustBeSignInModal } from './MustBeSignInModal'
import type { PageProps } from './section'
import { BAR_SINKING, PRICE_HEIGHT } from './sizes'

const BundleNotice = () => {
  const table = useColors()
  return (
    <View
      style={[
        styles.bundle,
        { borderColor: table['background-secondary'], backgroundColor: table['background-bottomPrice-container'] },
      ]}
    >
      <BlueBox text="Produkt je samostatně neprodejný" style={styles.bundleBox} />
    </View>
  )
}

/** What stays in place over the lower edge of the page. */
export const Footer = ({ detail, isPreview }: PageProps) => {
  const { id, category, sellingState } = detail.product
  const { bottom } = useSafeAreaInsets()
  const isSaleable = sellingState !== 'NOT_SALEABLE'
  // A bundle is sold on the web only.
  const isBundle = category === 'Bundle'

  return (
    <>
      {!isPreview && (
        <View style={isSaleable && styles.sunk}>
          <MemoBottomCompare id={id} />
          <MemoMustBeSignInModal id={id} />
        </View>
      )}
      {!isBundle && (
        <View style={{ marginBottom: SYSTEM.isIos ? '5%' : bottom }}>
          <MemoBottomPrice detail={detail} isPreview={isPreview} />
        </View>
      )}
      {isBundle && !isSaleable && <BundleNotice />}
    </>
  )
}

const styles = StyleSheet.create({
  sunk: { marginBottom: -BAR_SINKING },
  bundle: {
    height: PRICE_HEIGHT,
    borderTopWidth: 1,
    paddingTop: gap.gap12,
    paddingHorizontal: gap.gap16,
    paddingBottom: SYSTEM.isIos ? 30 : gap.gap12,
  },
  bundleBox: { marginVertical: 0 },
})
