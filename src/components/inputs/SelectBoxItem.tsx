import { type ComponentType, type ReactNode, useEffect, useRef } from 'react'
import { type HostInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { choiceKeys, focusChoice } from '@/platform/testPhone/choiceKeys'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import type { IconProps } from '../icons/icons'
import { Typography } from '../texts/Typography'
import { CheckBox } from './CheckBox'

export type SelectBoxItemEntry = {
  id: string
  title?: string
  Icon?: ComponentType<IconProps>
  children?: ReactNode
  testID?: string
}

export type SelectBoxItemProps = {
  items: SelectBoxItemEntry[]
  selectedId?: string
  onChange: (id: string) => void
  style?: StyleProp<ViewStyle>
  /** One test identifier for every row, in place of the entries' own. */
  testID?: string
  /** For a list that has just opened: the keyboard starts at the chosen row. */
  focusSelected?: boolean
}

/** A list of radio rows for choosing one of a few options. The owner keeps the choice. */
export const SelectBoxItem = ({ items, selectedId, onChange, style, testID, focusSelected }: SelectBoxItemProps) => {
  const themeColors = useColors()
  const selectedRow = useRef<HostInstance>(null)

  useEffect(() => {
    if (focusSelected) {
      focusChoice(selectedRow.current)
    }
  }, [focusSelected])

  return (
    <View role="radiogroup" style={[style, styles.list]}>
      {items.map(({ id, title, Icon, children, testID: ownTestID }, index) => (
        <Pressable
          key={id}
          ref={id === selectedId ? selectedRow : undefined}
          role="radio"
          aria-checked={id === selectedId}
          {...choiceKeys(() => onChange(id))}
          onPress={() => onChange(id)}
          testID={testID ?? ownTestID}
          style={[styles.row, index > 0 && styles.divided, { borderColor: themeColors['border-tertiary'] }]}
        >
          <CheckBox isRadio checked={id === selectedId} style={styles.radio} />
          {Icon && (
            <View style={[styles.icon, { backgroundColor: themeColors['background-primary'] }]}>
              <Icon size={20} color={themeColors['icon-primary']} />
            </View>
          )}
          {title ? <Typography style={styles.title}>{title}</Typography> : null}
          {children}
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { marginBottom: gap.gap16 },
  row: { flexDirection: 'row', alignItems: 'center', padding: gap.gap12, minHeight: 48 },
  divided: { borderTopWidth: 1 },
  radio: { marginRight: gap.gap16 },
  icon: {
    width: 24,
    height: 24,
    borderRadius: 12,
    marginRight: gap.gap16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { flexShrink: 1 },
})
