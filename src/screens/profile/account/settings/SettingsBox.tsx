import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CheckBoxWithText } from '@/components/inputs/CheckBox'
import { Typography } from '@/components/texts/Typography'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type SettingsBoxProps = {
  /** What the consents are for. */
  intro?: ReactNode
  consents: { label: string; checked: boolean; toggle: () => void; disabled?: boolean }[]
}

/** A bordered box of consents with a line between each two. */
export const SettingsBox = ({ intro, consents }: SettingsBoxProps) => {
  const borderColor = useColors()['border-quaternary']

  return (
    <View style={[styles.box, { borderColor }]}>
      <View style={styles.header}>
        <Typography header bold role="heading">
          Marketingová komunikace
        </Typography>
        {intro}
      </View>
      {consents.map((consent) => (
        <CheckBoxWithText key={consent.label} {...consent} style={[styles.consent, { borderColor }]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: border.radiusLarge, paddingHorizontal: gap.gap16 },
  header: { paddingVertical: gap.gap16, gap: gap.gap8 },
  consent: { borderTopWidth: 1, paddingVertical: gap.gap12 },
})
