import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import type { IconProps } from '../icons/icons'
import { Pressable, type PressableProps } from './Pressable'

type IconButtonProps = Omit<PressableProps, 'children' | 'role' | 'aria-label' | 'hitSlop'> & {
  icon: ComponentType<IconProps>
  /** What a screen reader says: there is no text to read. */
  label: string
  size: number
  color: string
}

/** An icon to press, with the room that a finger needs. */
export const IconButton = ({ icon: Icon, label, size, color, style, ...props }: IconButtonProps) => (
  <Pressable {...props} role="button" aria-label={label} style={[styles.place, style]}>
    <Icon size={size} color={color} />
  </Pressable>
)

const styles = StyleSheet.create({
  place: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
