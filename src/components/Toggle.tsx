import { Pressable, StyleSheet, Switch, View } from 'react-native'
import { choiceKeys } from '@/platform/choiceKeys'
import { colors } from '@/theme/tokens'

export type ToggleProps = { value: boolean; onValueChange: (value: boolean) => void; label?: string }

// The browser's switch paints its thumb green while it is on, unless told by this property of its own.
const WEB_THUMB = { activeThumbColor: colors.white }

/** An on/off switch. The area around it can be pressed too. */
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
      <View pointerEvents="none" aria-hidden>
        <Switch
          {...WEB_THUMB}
          value={value}
          trackColor={{ false: colors.red, true: colors.red }}
          thumbColor={colors.white}
          ios_backgroundColor={colors.white}
          tabIndex={-1}
        />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  target: { minWidth: 44, minHeight: 44, alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'center' },
})
