import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { PlainText, PlainView } from '@/platform/views/plain'
import { gap } from '@/theme/tokens'
import { getAvailabilityToken, isAvailabilityShown } from './availability'
import { useTileStyles } from './tileStyles'

export const AdditionInfo = ({ pricePerMeasureUnit }: { pricePerMeasureUnit?: string }) => {
  const tileStyles = useTileStyles()
  return (
    !!pricePerMeasureUnit && (
      <PlainText numberOfLines={1} style={[tileStyles.unitPrice, tileStyles.center]}>
        {pricePerMeasureUnit}
      </PlainText>
    )
  )
}

export const StockInfo = ({ availability }: { availability?: string }) => {
  const tileStyles = useTileStyles()
  return (
    isAvailabilityShown(availability) && (
      <PlainText
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[tileStyles[getAvailabilityToken(availability)], tileStyles.center]}
      >
        {availability}
      </PlainText>
    )
  )
}

type ContentNoAddingProps = { pricePerMeasureUnit?: string; availability?: string }

/** What stands under the price of a tile that is only looked at. */
export const MemoContentNoAdding = ({ pricePerMeasureUnit, availability }: ContentNoAddingProps) => (
  <PlainView style={styles.lines}>
    <AdditionInfo pricePerMeasureUnit={pricePerMeasureUnit} />
    <StockInfo availability={availability} />
  </PlainView>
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
