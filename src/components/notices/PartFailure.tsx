import { StyleSheet, View } from 'react-native'
import { gap, sizes } from '@/theme/tokens'
import { Button } from '../buttons/Button'
import { TRY_AGAIN } from '../page/pageErrors'
import { Typography } from '../texts/Typography'

type PartFailureProps = { text: string; onRetry: () => void }

/** Stands for a part of the page that could not be read. The rest of the page does not suffer. */
export const PartFailure = ({ text, onRetry }: PartFailureProps) => (
  <View role="alert" style={styles.failure}>
    <Typography center>{text}</Typography>
    <Button status="OUTLINED" onPress={onRetry}>
      {TRY_AGAIN}
    </Button>
  </View>
)

const styles = StyleSheet.create({
  failure: { gap: gap.gap16, paddingVertical: gap.gap40, paddingHorizontal: sizes.screenHorizontalPadding },
})
