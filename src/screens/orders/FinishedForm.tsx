import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { gap, sizes } from '@/theme/tokens'
import { IconFinishedComplaint } from './pictures'

type FinishedFormProps = { title: string; note?: ReactNode; steps: string[]; onPress: () => void }

/** Confirms that goods can go back to the shop, and tells what comes next. */
export const FinishedForm = ({ title, note, steps, onPress }: FinishedFormProps) => (
  <ViewWithBackground>
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.picture}>
        <IconFinishedComplaint />
      </View>
      <Typography header center role="heading">
        {title}
      </Typography>
      <Typography semibold>Co bude následovat?</Typography>
      {note}
      {steps.map((step, index) => (
        <Typography key={step}>
          <Typography bold>{index + 1}.</Typography> {step}
        </Typography>
      ))}
    </ScrollView>
    <Button onPress={onPress} style={styles.button}>
      Rozumím
    </Button>
  </ViewWithBackground>
)

const styles = StyleSheet.create({
  content: { gap: gap.gap16, padding: sizes.screenHorizontalPadding },
  picture: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 300,
    aspectRatio: 1.5,
    borderRadius: 25,
    overflow: 'hidden',
  },
  button: { marginTop: gap.gap8, marginBottom: 34, marginHorizontal: sizes.screenHorizontalPadding },
})
