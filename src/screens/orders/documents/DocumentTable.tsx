import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import type { IconProps } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export type DocumentRow = {
  label: string
  /** Absent if the shop does not know it. */
  text?: string
  /** Makes the text a link. */
  onPress?: () => void
  Icon?: ComponentType<IconProps>
}

export const DOCUMENT_ROW_HEIGHT = 40

/** What is known of a document: labels on the left, values on the right. */
export const DocumentTable = ({ rows }: { rows: DocumentRow[] }) => {
  const themeColors = useColors()

  return (
    <View style={[styles.table, { borderColor: themeColors['border-bills'] }]}>
      {rows.map(({ label, text, onPress, Icon }, index) => (
        <View
          key={label}
          style={[styles.row, index > 0 && styles.divided, { borderColor: themeColors['border-bills-secondary'] }]}
        >
          <View
            style={[
              styles.label,
              {
                backgroundColor: themeColors['background-quaternary'],
                borderColor: themeColors['border-bills-tertiary'],
              },
            ]}
          >
            <Typography caption semibold>
              {label}
            </Typography>
          </View>
          <Pressable
            disabled={!onPress || !text}
            onPress={onPress}
            style={styles.value}
            {...(onPress && text && { role: 'button', 'aria-label': `${label} ${text}` })}
          >
            <Typography
              caption
              numberOfLines={2}
              color={themeColors[onPress ? 'text-secondary' : 'text-primary']}
              style={styles.text}
            >
              {text}
            </Typography>
            {Icon && !!text && <Icon size={16} color={themeColors['text-secondary']} />}
          </Pressable>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  table: { borderWidth: 1 },
  row: { flexDirection: 'row', height: DOCUMENT_ROW_HEIGHT },
  divided: { borderTopWidth: 1 },
  label: { width: '50%', justifyContent: 'center', paddingHorizontal: gap.gap12, borderRightWidth: 1 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: gap.gap8, paddingHorizontal: gap.gap12 },
  text: { flexShrink: 1 },
})
