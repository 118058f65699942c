import type { ComponentType, PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import type { IconProps } from '@/components/icons/icons'
import { GRAY_RIGHT_ARROW_ICON, ListItem } from '@/components/lists/ListItem'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useIsFinishingOrder } from '../sending/finishing'

export const Section = ({ title, children }: PropsWithChildren<{ title?: string }>) => (
  <View style={styles.section}>
    {title && (
      <Typography semibold role="heading" marginBottom={gap.gap8}>
        {title}
      </Typography>
    )}
    {children}
  </View>
)

type ChoiceRowProps = PropsWithChildren<{ Icon?: ComponentType<IconProps>; disabled?: boolean; onPress: () => void }>

/**
 * Shows what is chosen. A press opens the other choices, but not while the order is being sent: the order must be what
 * the page shows.
 */
export const ChoiceRow = ({ Icon, disabled, onPress, children }: ChoiceRowProps) => {
  const isFinishing = useIsFinishingOrder()
  return (
    <ListItem
      bordered
      withLeftMargin={false}
      withHorizontalPadding
      SvgComponent={Icon}
      icon={GRAY_RIGHT_ARROW_ICON}
      disabled={disabled || isFinishing}
      onPress={onPress}
    >
      <View style={styles.choice}>{children}</View>
    </ListItem>
  )
}

const styles = StyleSheet.create({
  section: { marginBottom: gap.gap20 },
  choice: { flex: 1, paddingVertical: gap.gap8 },
})
