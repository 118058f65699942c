import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { isAvailabilityShown, useAvailabilityColor } from './availability'

export const AdditionInfo = ({ pricePerMeasureUnit }: { pricePerMeasureUnit?: string }) => {
  const table = useColors()
  return (
    !!pricePerMeasureUnit && (
      <Typography small center numberOfLines={1} color={table['text-productTile-AdditionalInfo']}>
        {pricePerMeasureUnit}
      </Typography>
    )
  )
}

export const StockInfo = ({ availability }: { availability?: string }) => {
  const color = useAvailabilityColor(availability)
  return (
    isAvailabilityShown(availability) && (
      <Typography size={11} center numberOfLines={1} adjustsFontSizeToFit color={color}>
        {availability}
      </Typography>
    )
  )
}

type ContentNoAddingProps = { pricePerMeasureUnit?: string; availability?: string }

/** What stands under the price of a tile that is only looked at. */
export const MemoContentNoAdding = ({ pricePerMeasureUnit, availability }: ContentNoAddingProps) => (
  <View style={styles.lines}>
    <AdditionInfo pricePerMeasureUnit={pricePerMeasureUnit} />
    <StockInfo availability={availability} />
  </View>
)

type ContentWithAddingProps = { onAddPress: () => void; variant?: ButtonVariant; children?: ReactNode }

export const MemoContentWithAdding = ({ onAddPress, variant, children }: ContentWithAddingProps) => (
  <Button variant={variant} onPress={onAddPress} style={styles.button} testID="testIDProductTileAddButton">
    {children ?? (variant === ButtonVariant.SUCCESS ? 'V košíku' : 'Do košíku')}
  </Button>
)

const styles = StyleSheet.create({
  lines: { flex: 1, justifyContent: 'flex-end' },
  button: { marginHorizontal: gap.gap12, marginBottom: gap.gap12, minHeight: 44, paddingHorizontal: gap.gap4 },
})
