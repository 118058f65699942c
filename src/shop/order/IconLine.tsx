import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { IconProps } from '@/components/icons/icons'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type IconLineProps = { Icon: ComponentType<IconProps>; size?: number; children: ReactNode }

/** The name of a delivery or a payment beside its icon. */
export const IconLine = ({ Icon, size = 20, children }: IconLineProps) => (
  <View style={styles.line}>
    <Icon size={size} color={useColors()['icon-primary']} />
    <View style={styles.text}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8, marginBottom: gap.gap12 },
  text: { flexShrink: 1 },
})
