import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { SellingState } from '@/api/records/product'
import { Pressable, type PressableProps } from '@/components/buttons/Pressable'
import { IconClipboard, IconCompare, IconNotification, IconShare } from '@/components/icons/icons'
import { RoundBadge } from '@/components/notices/badges'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { SYSTEM } from '@/core/system'
import { shareSheet } from '@/platform/links/shareSheet'
import {
  useCompareAddProduct,
  useCompareDataCount,
  useCompareRemoveProduct,
  useIsCompareProduct,
} from '@/shop/comparison/comparison'
import { AddToFavoriteButton, iconButtonStyles } from '@/shop/product/productButtons'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from './section'

const ICON_SIZE = 20

const Action = (props: PressableProps & { 'aria-label': string }) => (
  <Pressable role="button" {...props} style={[iconButtonStyles.button, styles.button]} />
)

/** A guest's press only asks to sign in. */
const useForCustomer = (request: string) => {
  const isLoggedIn = useIsLoggedIn()
  return (act: () => void) => () => (isLoggedIn ? act() : Popup.show(request))
}

const AddToCompareButton = ({ id }: { id: string }) => {
  const table = useColors()
  const isCompared = useIsCompareProduct(id)
  const count = useCompareDataCount()
  const { add, isMutating: isAdding } = useCompareAddProduct()
  const { remove, isMutating: isRemoving } = useCompareRemoveProduct()
  const forCustomer = useForCustomer('Pro porovnání produktů se musíte nejdříve přihlásit.')

  return (
    <Action
      aria-label={isCompared ? `Porovnat, ${count}` : 'Porovnat'}
      aria-pressed={isCompared}
      disabled={isAdding || isRemoving}
      onPress={forCustomer(() => void (isCompared ? remove(id) : add(id)))}
      testID="testIDCompareButton"
    >
      <IconCompare size={ICON_SIZE} color={table[isCompared ? 'text-secondary' : 'text-primary']} />
      {isCompared && <RoundBadge withRelativeStyle count={count ?? 0} style={styles.count} />}
    </Action>
  )
}

const AddToListButton = ({ productId }: { productId: string }) => {
  const { navigate } = useNavigation()
  const forCustomer = useForCustomer('Pro vložení produktu do seznamu se musíte nejdříve přihlásit.')

  return (
    <Action
      aria-label="Přidat do seznamu"
      onPress={forCustomer(() => navigate('RootProductAddToUserList', { productId }))}
    >
      <IconClipboard size={ICON_SIZE} color={useColors()['text-primary']} />
    </Action>
  )
}

const Watchdog = ({ stockItemId, sellingState }: { stockItemId: string; sellingState: SellingState }) => {
  const openAbove = useOpenAbove()
  const forCustomer = useForCustomer('Pro nastavení hlídacího psa produktu se musíte nejdříve přihlásit.')

  return (
    <Action
      aria-label="Hlídací pes"
      onPress={forCustomer(() => openAbove('RootProductWatchDog', { productId: stockItemId, sellingState }))}
    >
      <IconNotification size={ICON_SIZE} color={useColors()['text-primary']} />
    </Action>
  )
}

type ShareProps = { productShareURL?: string; productShareName: string }

const ProductShareButton = ({ productShareURL: url, productShareName: title }: ShareProps) => {
  // Android's share sheet takes no address, only a text.
  const share = () => url && void shareSheet.share(SYSTEM.isIos ? { url } : { title, message: url }).catch(noop)

  return (
    <Action aria-label="Sdílet" onPress={share}>
      <IconShare size={ICON_SIZE} color={useColors()['text-primary']} />
    </Action>
  )
}

/** The customer's quick actions on the product. */
export const MemoActionHeaderIcons = ({ detail: { product } }: SectionProps) => {
  const { id, name, shareUrl, sellingState } = product

  return (
    <View style={styles.row}>
      {sellingState !== 'NOT_SALEABLE' && <AddToCompareButton id={id} />}
      <AddToFavoriteButton id={id} withTextLabel={false} />
      <AddToListButton productId={id} />
      <Watchdog stockItemId={id} sellingState={sellingState} />
      <ProductShareButton productShareURL={shareUrl} productShareName={name} />
    </View>
  )
}

const styles = StyleSheet.create({
  // Aligns the first icon, not its press area, with the texts.
  row: { flexDirection: 'row', marginLeft: -gap.gap12, marginBottom: gap.gap8 },
  // The count beside an icon must not move the icon.
  button: { justifyContent: 'flex-start', paddingLeft: gap.gap12, marginRight: gap.gap4 },
  count: { marginLeft: gap.gap2 },
})
