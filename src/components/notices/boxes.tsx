import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { IconButton } from '../buttons/IconButton'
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

export const BlueBox = ({ text, additionalUnderlinedText, onPress, style }: BlueBoxProps) => {
  const Box = onPress ? Pressable : View
  return (
    <Box
      {...(onPress && { role: 'button', onPress })}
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
    </Box>
  )
}

export type YellowBoxProps = {
  leftText: string
  rightText?: ReactNode
  onClose?: () => void
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export const YellowBox = ({ leftText, rightText, onClose, onPress, style }: YellowBoxProps) => {
  const themeColors = useColors()
  const Content = onPress ? Pressable : View
  return (
    <View
      style={[
        styles.yellow,
        style,
        { borderColor: themeColors['border-yellowbox'], backgroundColor: themeColors['yellowbox-background'] },
      ]}
    >
      {/* The cross stands beside the pressable text: inside it, a screen reader could not reach it. */}
      <Content {...(onPress && { role: 'button', onPress })} style={styles.yellowContent}>
        <Typography caption style={styles.yellowLeft}>
          {leftText}
        </Typography>
        {rightText ? (
          <View style={styles.yellowRight}>
            {typeof rightText === 'string' ? (
              <Typography caption right>
                {rightText}
              </Typography>
            ) : (
              rightText
            )}
          </View>
        ) : null}
      </Content>
      {onClose && (
        <IconButton
          icon={IconCross}
          label="Zavřít"
          size={10}
          color={colors.gray2}
          onPress={onClose}
          style={styles.yellowClose}
        />
      )}
    </View>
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
  yellow: { flexDirection: 'row', minHeight: 44, borderWidth: 1 },
  yellowContent: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 5,
    paddingLeft: gap.gap12,
    paddingRight: gap.gap12,
  },
  yellowLeft: { flex: 1 },
  // A quarter of the row, and more for a longer text.
  yellowRight: { minWidth: '25%', maxWidth: '50%', marginLeft: gap.gap8, alignItems: 'flex-end' },
  yellowClose: { height: '100%' },
})
