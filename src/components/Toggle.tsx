import { Switch } from 'react-native'
import { colors } from '@/theme/tokens'

export type ToggleProps = { value: boolean; onValueChange: (value: boolean) => void; label?: string }

// The browser's switch paints its thumb green while it is on, unless told by this property of its own.
const WEB_THUMB = { activeThumbColor: colors.white }

export const Toggle = ({ value, onValueChange, label }: ToggleProps) => (
  <Switch
    {...WEB_THUMB}
    value={value}
    onValueChange={onValueChange}
    trackColor={{ false: colors.red, true: colors.red }}
    thumbColor={colors.white}
    ios_backgroundColor={colors.white}
    aria-label={label}
  />
)
