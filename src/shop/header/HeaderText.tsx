import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'

/** A link at the right end of a header; nothing while there is nothing to do. */
export const HeaderText = ({ text, active, onPress }: { text: string; active: boolean; onPress: () => void }) =>
  active ? (
    <Pressable onPress={onPress} style={styles.link} hitSlop={12} role="button">
      <Typography link style={styles.text}>
        {text}
      </Typography>
    </Pressable>
  ) : null

const styles = StyleSheet.create({
  link: { alignItems: 'center', justifyContent: 'center', marginHorizontal: 14 },
  text: { fontSize: 16 },
})
