import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'

type CopiedNumberProps = { label: string; number: string | number; confirmation?: string; size?: number }

/** A number that a press puts on the clipboard. */
export const CopiedNumber = ({ label, number, confirmation, size }: CopiedNumberProps) => (
  <View style={styles.line}>
    <Typography size={size}>{label} </Typography>
    <Pressable
      role="button"
      aria-label={`Zkopírovat: ${label} ${number}`}
      hitSlop={10}
      onPress={() => copyText(String(number), confirmation)}
    >
      <Typography size={size} link>
        {number}
      </Typography>
    </Pressable>
  </View>
)

const styles = StyleSheet.create({ line: { flexDirection: 'row' } })
