import { StyleSheet, View } from 'react-native'
import { create } from 'zustand'
import { IconButton } from '@/components/buttons/IconButton'
import { IconCross } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const SHOWN = 4

const useActions = create<string[]>(() => [])

/** Makes a callback whose calls are listed below the story, with their texts and numbers. */
export const action =
  (name: string) =>
  (...values: unknown[]) => {
    const shown = values.filter((value) => typeof value !== 'object').join(', ')
    useActions.setState((actions) => [...actions, `${name}(${shown})`], true)
  }

export const forgetActions = () => useActions.setState([], true)

export const ActionLog = () => {
  const actions = useActions()
  const themeColors = useColors()
  if (actions.length === 0) return null
  return (
    <View style={[styles.log, { borderColor: themeColors['border-primary'] }]}>
      <View style={styles.lines}>
        {actions.slice(-SHOWN).map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: equal calls differ in their place only
          <Typography key={index} caption numberOfLines={1}>
            {line}
          </Typography>
        ))}
      </View>
      <IconButton
        icon={IconCross}
        label="Smazat záznam"
        size={16}
        color={themeColors['icon-primary']}
        onPress={forgetActions}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  log: { flexDirection: 'row', borderTopWidth: 1, padding: gap.gap8 },
  lines: { flex: 1 },
})
