import { StyleSheet, View } from 'react-native'
import { Button, getVariant } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type TechQuestionsQuickHelpProps = {
  /** Absent until the parameters are known. */
  onTechParamsPress?: () => void
  /** These two are absent where the customer may not write. */
  onReviewsPress?: () => void
  onDiscussionsPress?: () => void
  /** It is not known yet whether the customer may write. */
  isLoading?: boolean
}

export const TechQuestionsQuickHelp = ({
  onTechParamsPress,
  onReviewsPress,
  onDiscussionsPress,
  isLoading = false,
}: TechQuestionsQuickHelpProps) => (
  <View style={[styles.block, { borderColor: useColors()['background-secondary'] }]}>
    <Typography semibold role="heading">
      Rychlá pomoc
    </Typography>
    <View style={styles.buttons}>
      <Button
        status="SECONDARY"
        variant={getVariant(false, !onTechParamsPress)}
        onPress={onTechParamsPress}
        style={styles.button}
      >
        Technické parametry
      </Button>
      {onReviewsPress && (
        <Button status="SECONDARY" onPress={onReviewsPress} style={styles.button}>
          Přidat recenzi
        </Button>
      )}
    </View>
    {onDiscussionsPress ? (
      <Button status="SECONDARY" onPress={onDiscussionsPress}>
        Zeptat se v diskuzi
      </Button>
    ) : (
      isLoading && <View style={styles.awaitedButton} />
    )}
  </View>
)

const styles = StyleSheet.create({
  block: { gap: gap.gap12, padding: sizes.screenHorizontalPadding, borderBottomWidth: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap12 },
  button: { flexGrow: 1 },
  // Keeps the room of the button, or the page below would move under the customer's finger.
  awaitedButton: { height: 40 },
})
