import { RangeSlider } from '@react-native-assets/slider'
import { StyleSheet, View } from 'react-native'
import { colors, sizes } from '@/theme/tokens'

export type SliderProps = {
  min: number
  max: number
  /** Lower and upper value. */
  values: [lower: number, upper: number]
  /** Receives the pair while the user drags; the owner checks it and hands it back. */
  onValuesChange: (values: [lower: number, upper: number]) => void
}

/** A range with two thumbs that can't pass each other. */
export const Slider = ({ min, max, values: [lower, upper], onValuesChange }: SliderProps) => (
  <View style={styles.container}>
    <RangeSlider
      step={1}
      minimumValue={Math.floor(min)}
      maximumValue={max}
      range={[Math.floor(lower), Math.ceil(upper)]}
      onValueChange={onValuesChange}
      inboundColor={colors.redDarken2}
      outboundColor="#D6DCDF"
      thumbTintColor={colors.redPlim}
      thumbSize={25}
      trackHeight={4}
      style={styles.track}
    />
  </View>
)

const styles = StyleSheet.create({
  container: { height: 80, alignItems: 'center', justifyContent: 'center' },
  track: { width: sizes.device.width - 80, height: 50 },
})
