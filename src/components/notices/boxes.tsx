import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { IconAlert, IconCross, IconInfo } from '../icons/icons'
import { Typography } from '../texts/Typography'

export type WarningBoxProps = { text: string; style?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> }

export const WarningBox = ({ text, style, textStyle }: WarningBoxProps) => (
  <View style={[styles.warning, style]}>
    <View style={styles.warningIcon}>
      <IconAlert size={16} color={StyleSheet.flatten(textStyle)?.color ?? colors.orangeDarken2} />
    </View>
    <Typography color={colors.orangeDarken2} style={[styles.warningText, textStyle]}>
      {text}
    </Typography>
  </View>
)

export type BlueBoxProps = {
  text: string
  additionalUnderlinedText?: string
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export const BlueBox = ({ text, additionalUnderlinedText, onPress, style }: BlueBoxProps) => (
  <Pressable
    {...(onPress && { role: 'button' })}
    disabled={!onPress}
    onPress={onPress}
    testID="testIDReviewNotLoggedInWarning"
    style={[styles.blue, style]}
  >
    <IconInfo size={20} color={colors.navyDarken2} />
    <Typography color={colors.navyDarken2} style={styles.blueText}>
      {text}
      {additionalUnderlinedText ? (
        <>
          {' '}
          <Typography color={colors.navyDarken2} style={styles.underlined}>
            {additionalUnderlinedText}
          </Typography>
        </>
      ) : null}
    </Typography>
  </Pressable>
)

export type YellowBoxProps = {
  leftText: string
  rightText?: ReactNode
  onClose?: () => void
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export const YellowBox = ({ leftText, rightText, onClose, onPress, style }: YellowBoxProps) => {
  const themeColors = useColors()
  return (
    <Pressable
      // A button can't hold the closing one in a browser's page.
      {...(onPress && !onClose && { role: 'button' })}
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.yellow,
        style,
        { borderColor: themeColors['border-yellowbox'], backgroundColor: themeColors['yellowbox-background'] },
      ]}
    >
      <Typography caption style={styles.yellowLeft}>
        {leftText}
      </Typography>
      <View style={styles.yellowRight}>
        {typeof rightText === 'string' ? (
          <Typography caption style={styles.yellowRightText}>
            {rightText}
          </Typography>
        ) : (
          rightText
        )}
        {onClose && (
          <Pressable role="button" aria-label="Zavřít" hitSlop={gap.gap8} onPress={onClose} style={styles.yellowClose}>
            <IconCross size={10} color={colors.gray2} />
          </Pressable>
        )}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  warning: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.orangeLighten6 },
  warningIcon: { marginVertical: gap.gap16, marginLeft: gap.gap16 },
  warningText: { flexShrink: 1, margin: gap.gap12 },
  blue: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.blueLighten6,
    paddingVertical: gap.gap12,
    paddingHorizontal: gap.gap16,
    marginVertical: gap.gap16,
  },
  blueText: { flex: 1, marginLeft: gap.gap16 },
  underlined: { textDecorationLine: 'underline' },
  yellow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    padding: 5,
    paddingLeft: gap.gap12,
    borderWidth: 1,
  },
  yellowLeft: { flex: 3 },
  yellowRight: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  yellowRightText: { flexShrink: 1, marginRight: 7 },
  yellowClose: {
    height: 44,
    width: 44,
    marginVertical: -5,
    marginRight: -5,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
