import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import { Typography } from '@/components/texts/Typography'
import { gap, sizes } from '@/theme/tokens'

/** Stands for a part of the page that could not be read. The rest of the page does not suffer. */
export const HomeFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View role="alert" style={styles.failure}>
    <Typography center>Nabídku se nepodařilo načíst. Zkontrolujte prosím připojení.</Typography>
    <Button status="OUTLINED" onPress={onRetry}>
      {TRY_AGAIN}
    </Button>
  </View>
)

const styles = StyleSheet.create({
  failure: { gap: gap.gap16, paddingVertical: gap.gap40, paddingHorizontal: sizes.screenHorizontalPadding },
})
