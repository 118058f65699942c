import { StyleSheet, View } from 'react-native'
import { Button, ButtonStatus, ButtonVariant } from '@/components/buttons/Button'
import { IconCross } from '@/components/icons/icons'
import { noop } from '@/core/presence'
import { gap } from '@/theme/tokens'
import type { Stories } from './registry'

const EveryVariant = ({ status }: { status: ButtonStatus }) => (
  <View style={styles.column}>
    {Object.values(ButtonVariant).map((variant) => (
      <Button key={variant} status={status} variant={variant} onPress={noop}>
        {variant}
      </Button>
    ))}
  </View>
)

export const stories: Stories = {
  ...Object.fromEntries(
    Object.values(ButtonStatus).map((status) => [status, () => <EveryVariant status={status} />] as const),
  ),
  'with an icon': () => (
    <View style={styles.column}>
      <Button IconComponent={IconCross}>Zavřít</Button>
      <Button IconComponent={IconCross} status="OUTLINED">
        Zavřít
      </Button>
    </View>
  ),
  'with a long text': () => (
    <View style={styles.column}>
      <Button variant="LOADING">Ukládáme vaši doručovací adresu a přepočítáváme cenu dopravy</Button>
      <Button status="OUTLINED">Zobrazit všechna výdejní místa v okolí Rokytnice v Orlických horách</Button>
    </View>
  ),
}

const styles = StyleSheet.create({ column: { gap: gap.gap8 } })
