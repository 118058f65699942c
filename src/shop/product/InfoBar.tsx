import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { PlainText, PlainView } from '@/platform/views/plain'
import { colors, fonts, gap, sizes } from '@/theme/tokens'

/** The label of each action type. A type without one is not shown. */
export const MESSAGE = {
  BAZAAR: { text: 'Použité zboží', background: colors.orangeLighten4, color: colors.black },
  ALMOST_NEW: { text: 'Zánovní zboží', background: colors.navy, color: colors.white },
  UNPACKED: { text: 'Rozbalené zboží', background: colors.cyan, color: colors.white },
  NEWS: { text: 'Novinka', background: colors.greenLighten8, color: colors.white },
  RYX: { text: 'RYX doporučuje', background: colors.red, color: colors.white },
  PRICE: { text: 'Výprodej', background: colors.navy, color: colors.white },
  INSTANT_DISCOUNT: { text: 'Extra Sleva', background: colors.greenLighten8, color: colors.white },
  PREORDER: { text: 'Předobjednávka', background: colors.navyLighten1, color: colors.white },
  FREE_SHIPPING: { text: 'Doprava zdarma', background: colors.green, color: colors.white },
  EXTENDED_WARRANTY: { text: 'Prodloužená záruka', background: colors.purple, color: colors.white },
}

type ActionType = keyof typeof MESSAGE

const LOOKS = StyleSheet.create(
  Object.fromEntries(Object.entries(MESSAGE).map(([type, { background }]) => [type, { backgroundColor: background }])),
)

/** The server knows more types than have a label. */
const hasMessage = (type: string | null | undefined): type is ActionType => !!type && Object.hasOwn(MESSAGE, type)

type InfoBarProps = { actionType?: string | null; style?: StyleProp<ViewStyle> }

/** The label of one action type, as wide as its owner makes it. */
export const MemoInfoBar = ({ actionType, style }: InfoBarProps) =>
  hasMessage(actionType) && (
    <PlainView style={[style, LOOKS[actionType]]}>
      <PlainText numberOfLines={1} style={[styles.text, MESSAGE[actionType].color === colors.black && styles.dark]}>
        {MESSAGE[actionType].text}
      </PlainText>
    </PlainView>
  )

/** All labels of a product in one line. Those that do not fit are cut off. */
export const MemoInlineProductTileInfoBar = ({ actionTypes }: { actionTypes?: readonly string[] | null }) => {
  const types = actionTypes?.filter(hasMessage) ?? []
  return (
    types.length > 0 && (
      <PlainView style={styles.row}>
        {types.map((type) => (
          <MemoInfoBar key={type} actionType={type} style={styles.label} />
        ))}
      </PlainView>
    )
  )
}

const styles = StyleSheet.create({
  text: {
    fontSize: sizes.extra.small,
    fontFamily: fonts.Bold,
    lineHeight: 15,
    textAlign: 'center',
    color: colors.white,
  },
  dark: { color: colors.black },
  row: { flexDirection: 'row', flexWrap: 'wrap', height: 29, overflow: 'hidden', paddingVertical: gap.gap4 },
  label: { marginRight: gap.gap4, marginBottom: gap.gap8, paddingHorizontal: gap.gap8, paddingVertical: gap.gap2 },
})
