import { StyleSheet, View } from 'react-native'
import { noop } from '@/core/presence'
import { gap } from '@/theme/tokens'
import { Typography } from '../texts/Typography'
import { SimpleNumberInput } from './SimpleNumberInput'

export type MinMaxInputProps = {
  min: number
  max: number
  suffix?: string
  onMinChange?: (text: string) => void
  onMaxChange?: (text: string) => void
  formatMinValueExternal?: (text: string) => string
  formatMaxValueExternal?: (text: string) => string
}

/** Two amounts, "from" and "to". What is typed may be out of order: its owner judges it. */
export const MinMaxInput = ({
  min,
  max,
  suffix = ' Kč',
  onMinChange = noop,
  onMaxChange = noop,
  formatMinValueExternal,
  formatMaxValueExternal,
}: MinMaxInputProps) => (
  <View style={styles.row}>
    <View style={styles.field}>
      <SimpleNumberInput
        label="Od"
        suffix={suffix}
        keyboardType="decimal-pad"
        defaultValue={String(min)}
        formatValueExternal={formatMinValueExternal}
        onChangeText={onMinChange}
      />
    </View>
    <Typography center style={styles.word}>
      až
    </Typography>
    <View style={styles.field}>
      <SimpleNumberInput
        label="Do"
        suffix={suffix}
        keyboardType="decimal-pad"
        defaultValue={String(max)}
        formatValueExternal={formatMaxValueExternal}
        onChangeText={onMaxChange}
      />
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: gap.gap4 },
  field: { flex: 2 },
  word: { flex: 1 },
})
