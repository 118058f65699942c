import { StyleSheet } from 'react-native'
import { MovingView } from '@/platform/motion/motion'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { colors } from '@/theme/tokens'
import { Pressable } from '../buttons/Pressable'

export type ToggleProps = { value: boolean; onValueChange: (value: boolean) => void; label?: string }

/** An on/off switch: a full red track while it is on, a hollow one while it is off. The area around it can be pressed too. */
export const Toggle = ({ value, onValueChange, label }: ToggleProps) => {
  const flip = () => onValueChange(!value)
  return (
    <Pressable
      role="switch"
      aria-checked={value}
      aria-label={label}
      {...choiceKeys(flip)}
      onPress={flip}
      style={styles.target}
    >
      <MovingView motion="slide" style={[styles.track, value && styles.fullTrack]}>
        <MovingView motion="slide" style={[styles.thumb, value && styles.thumbOn]} />
      </MovingView>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  target: { minWidth: 52, minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  track: {
    width: 52,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    borderColor: colors.red,
    padding: 2,
    backgroundColor: colors.white,
  },
  fullTrack: { backgroundColor: colors.red },
  thumb: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    borderColor: colors.red,
    backgroundColor: colors.white,
  },
  thumbOn: { transform: [{ translateX: 22 }] },
})
