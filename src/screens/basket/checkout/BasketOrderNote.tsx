import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconNotepad } from '@/components/icons/icons'
import { YellowBox } from '@/components/notices/boxes'
import { Typography } from '@/components/texts/Typography'
import { useOrderNote } from '@/state/order/orderNoteHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useIsFinishingOrder } from '../sending/finishing'
import { Section } from './Section'

export const BasketOrderNote = () => {
  const themeColors = useColors()
  const navigation = useNavigation()
  const isFinishing = useIsFinishingOrder()
  const { customerCode, note } = useOrderNote()
  const edit = () => navigation.navigate('RootOrderNote', { customerCode, note })
  const texts = [customerCode && `Označení objednávky: ${customerCode}`, note && `Poznámka: ${note}`].filter(Boolean)

  return (
    <Section>
      <Pressable
        role="button"
        disabled={isFinishing}
        onPress={edit}
        style={[styles.row, isFinishing && styles.resting]}
      >
        <IconNotepad size={20} color={themeColors['text-link']} />
        <Typography link marginLeft={gap.gap8}>
          Doplňující údaje k objednávce
        </Typography>
      </Pressable>
      {texts.map((text) => (
        <YellowBox
          key={text}
          leftText={text}
          rightText={<IconNotepad size={16} color={themeColors['icon-secondary']} />}
          onPress={isFinishing ? undefined : edit}
          style={styles.note}
        />
      ))}
    </Section>
  )
}

const styles = StyleSheet.create({
  resting: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  note: { marginTop: gap.gap8 },
})
