import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { colors, gap } from '@/theme/tokens'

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

/** The server knows more types than have a label. */
const hasMessage = (type: string | null | undefined): type is ActionType => !!type && Object.hasOwn(MESSAGE, type)

type InfoBarProps = { actionType?: string | null; style?: StyleProp<ViewStyle> }

/** The label of one action type, as wide as its owner makes it. */
export const MemoInfoBar = ({ actionType, style }: InfoBarProps) =>
  hasMessage(actionType) && (
    <View style={[style, { backgroundColor: MESSAGE[actionType].background }]}>
      <Typography small bold center height={15} numberOfLines={1} color={MESSAGE[actionType].color}>
        {MESSAGE[actionType].text}
      </Typography>
    </View>
  )

/** All labels of a product in one line. Those that do not fit are cut off. */
export const MemoInlineProductTileInfoBar = ({ actionTypes = [] }: { actionTypes?: readonly string[] }) => {
  const types = actionTypes.filter(hasMessage)
  return (
    types.length > 0 && (
      <View style={styles.row}>
        {types.map((type) => (
          <MemoInfoBar key={type} actionType={type} style={styles.label} />
        ))}
      </View>
    )
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', height: 29, overflow: 'hidden', paddingVertical: gap.gap4 },
  label: { marginRight: gap.gap4, marginBottom: gap.gap8, paddingHorizontal: gap.gap8, paddingVertical: gap.gap2 },
})
