import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import type { IconProps } from '@/components/icons/icons'
import { Template } from '@/components/page/Template'
import { usePictureSize } from '@/components/pictures/usePictureSize'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'

type NothingWrittenProps = {
  icon: ComponentType<IconProps>
  text: string
  buttonText: string
  /** Absent if the customer may not write. */
  onWrite?: () => void
}

/** Asks for the first text on something that nobody has written about. */
export const NothingWritten = ({ icon: Picture, text, buttonText, onWrite }: NothingWrittenProps) => (
  <Template fullscreen padding>
    <View style={styles.content}>
      <Picture size={usePictureSize()} />
      <Typography center marginTop={gap.gap16} marginBottom={30}>
        {text}
      </Typography>
      {onWrite && (
        <Button status="OUTLINED" onPress={onWrite} style={styles.button}>
          {buttonText}
        </Button>
      )}
    </View>
  </Template>
)

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  button: { width: 251 },
})
