import { useRef } from 'react'
import { ScrollView, type ScrollViewInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { colors, sizes, zIndex } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { Typography } from '../texts/Typography'

export type BadgeProps = {
  badge: { text: string | number; color: { text: string; background: string; border?: string } }
  style?: StyleProp<ViewStyle>
  bold?: boolean
}

/** A pill with a short text. */
export const Badge = ({ badge: { text, color }, style, bold }: BadgeProps) => (
  <View
    style={[
      styles.badge,
      style,
      { backgroundColor: color.background, borderColor: color.border ?? colors.transparent },
    ]}
  >
    <Typography bold={bold} color={color.text}>
      {text}
    </Typography>
  </View>
)

export type BadgePickerItem = { id: string; text: string }

export type BadgePickerProps = {
  items: readonly BadgePickerItem[]
  onItemPress: (id: string) => void
  contentStyle?: StyleProp<ViewStyle>
  withHorizontalPadding?: boolean
}

type PickableBadgeProps = { text: string; isActive: boolean; onPress: () => void }

const PickableBadge = ({ text, isActive, onPress }: PickableBadgeProps) => {
  const themeColors = useColors()
  return (
    <Pressable
      role="radio"
      aria-checked={isActive}
      {...choiceKeys(onPress)}
      onPress={onPress}
      hitSlop={2}
      style={styles.pickable}
      testID="testIDBadgePicker"
    >
      <Badge
        bold
        style={styles.pickerBadge}
        badge={{
          text,
          color: {
            text: themeColors[isActive ? 'text-badgePicker-active' : 'text-badgePicker'],
            background: themeColors[isActive ? 'background-badgePicker-active' : 'background-badgePicker'],
            border: themeColors[isActive ? 'border-badgePicker-active' : 'border-badgePicker'],
          },
        }}
      />
    </Pressable>
  )
}

/** A strip of badges whose first one is the selected one: after a press the owner moves that item to the head. */
export const BadgePicker = ({ items, onItemPress, contentStyle, withHorizontalPadding = false }: BadgePickerProps) => {
  const strip = useRef<ScrollViewInstance>(null)

  const choose = (id: string) => {
    strip.current?.scrollTo({ x: 0, y: 0, animated: false })
    onItemPress(id)
  }

  return (
    <ScrollView
      ref={strip}
      role="radiogroup"
      horizontal
      showsHorizontalScrollIndicator={false}
      testID="testIDBadgePickerScrollView"
      contentContainerStyle={[styles.strip, contentStyle, withHorizontalPadding && styles.paddedStrip]}
    >
      {items.map(({ id, text }, index) => (
        <PickableBadge key={id} text={text} isActive={index === 0} onPress={() => choose(id)} />
      ))}
    </ScrollView>
  )
}

export type RoundBadgeProps = {
  /** A number, or "!" for a marker. */
  count: number | string
  /** Stands in the normal flow instead of over its parent's corner. */
  withRelativeStyle?: boolean
  textColor?: string
  style?: StyleProp<ViewStyle>
}

export const RoundBadge = ({ count, withRelativeStyle, textColor = colors.white, style }: RoundBadgeProps) => {
  if (Number(count) < 1) {
    return null
  }
  return (
    <View style={[styles.disc, withRelativeStyle && styles.discInFlow, style]}>
      <Typography semibold size={12} color={textColor}>
        {Number(count) > 99 ? '99+' : count}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    height: 24,
    minWidth: 24,
    borderRadius: 40,
    borderWidth: 1,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The room keeps the ring of a focused badge in sight.
  strip: { flexDirection: 'row', paddingVertical: 2 },
  paddedStrip: { paddingHorizontal: sizes.smallerPadding },
  pickable: { marginRight: 10, borderRadius: 20 },
  pickerBadge: { height: 40, paddingHorizontal: 25 },
  disc: {
    position: 'absolute',
    top: -5,
    right: 5,
    height: 18,
    minWidth: 18,
    paddingHorizontal: 3,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
    zIndex: zIndex.sticky,
  },
  discInFlow: { position: 'relative', top: 1, right: 0 },
})
