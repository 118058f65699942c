import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useFrame } from '@/platform/frame/frame'
import { sliderKeys } from '@/platform/testPhone/choiceKeys'
import { colors } from '@/theme/tokens'

export type SliderProps = {
  min: number
  max: number
  /** Lower and upper value. */
  values: [lower: number, upper: number]
  /** Receives the pair while the user drags; the owner checks it and hands it back. */
  onValuesChange: (values: [lower: number, upper: number]) => void
}

/** What the track leaves of the screen's width. */
const SIDES = 80
const THUMB_SIZE = 25
const REACH = 25
/** One press of a key, or one swipe of a screen reader, moves a thumb by this part of the scale. */
const KEY_STEP = 0.01

const getPosition = (value: number, start: number, end: number) => (value - start) / (end - start || 1)

type ThumbProps = {
  label: string
  value: number
  /** From 0 to 1. */
  position: number
  /** How far the thumb may go. */
  lowest: number
  highest: number
  /** The whole scale. */
  length: number
  onChange: (value: number) => void
  trackWidth: number
  /** How far it can be touched to the left and to the right. */
  reach: readonly [number, number]
}

const Thumb = ({ label, value, position, lowest, highest, length, onChange, trackWidth, reach }: ThumbProps) => {
  const grip = useRef({ value, pageX: 0 })

  const moveTo = (wished: number) => {
    const next = Math.min(highest, Math.max(lowest, Math.round(wished)))
    if (next !== value) {
      onChange(next)
    }
  }
  const moveBy = (steps: number) => moveTo(value + steps * Math.max(1, length * KEY_STEP))

  return (
    <View
      accessible
      tabIndex={0}
      // VoiceOver moves a slider only if it has this role.
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuemin={lowest}
      aria-valuemax={highest}
      aria-valuenow={value}
      // An iPhone would otherwise say the value as a percentage of the scale.
      aria-valuetext={String(value)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => moveBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
      {...sliderKeys(moveBy)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent }) => {
        grip.current = { value, pageX: nativeEvent.pageX }
      }}
      onResponderMove={({ nativeEvent }) =>
        moveTo(grip.current.value + ((nativeEvent.pageX - grip.current.pageX) / trackWidth) * length)
      }
      style={[styles.touchArea, { left: position * trackWidth - reach[0], width: reach[0] + reach[1] }]}
    >
      <View pointerEvents="none" style={[styles.thumb, { left: reach[0] - THUMB_SIZE / 2 }]} />
    </View>
  )
}

/** A range with two thumbs that can't pass each other. */
export const Slider = ({ min, max, values, onValuesChange }: SliderProps) => {
  const trackWidth = useFrame().width - SIDES
  const start = Math.floor(min)
  const lower = Math.max(start, Math.floor(values[0]))
  const upper = Math.min(max, Math.ceil(values[1]))
  const [left, right] = [getPosition(lower, start, max), getPosition(upper, start, max)]
  // Thumbs that stand together share the place: pulled at its left side the lower one moves, at its right side the upper.
  const between = Math.min(REACH, ((right - left) * trackWidth) / 2)

  return (
    <View style={styles.container}>
      <View style={[styles.track, { width: trackWidth }]}>
        <View style={[styles.selected, { left: left * trackWidth, width: (right - left) * trackWidth }]} />
        <Thumb
          label="Nejnižší hodnota"
          value={lower}
          position={left}
          lowest={start}
          highest={upper}
          length={max - start}
          onChange={(value) => onValuesChange([value, upper])}
          trackWidth={trackWidth}
          reach={[REACH, between]}
        />
        <Thumb
          label="Nejvyšší hodnota"
          value={upper}
          position={right}
          lowest={lower}
          highest={max}
          length={max - start}
          onChange={(value) => onValuesChange([lower, value])}
          trackWidth={trackWidth}
          reach={[between, REACH]}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { height: 80, alignItems: 'center', justifyContent: 'center' },
  track: { height: 4, borderRadius: 2, backgroundColor: '#D6DCDF' },
  selected: { position: 'absolute', height: '100%', backgroundColor: colors.redDarken2 },
  touchArea: { position: 'absolute', top: 2 - REACH, height: 2 * REACH },
  thumb: {
    position: 'absolute',
    top: REACH - THUMB_SIZE / 2,
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: colors.redPlim,
  },
})
