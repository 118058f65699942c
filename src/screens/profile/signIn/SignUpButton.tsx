import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'

export const SignUpButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.row}>
    <Typography center>
      {'Nemáte ještě účet? '}
      <Typography bold link>
        Registrujte se
      </Typography>
    </Typography>
  </Pressable>
)

const styles = StyleSheet.create({ row: { minHeight: 44, justifyContent: 'center' } })
