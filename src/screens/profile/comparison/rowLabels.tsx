import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconDownArrow, IconUpArrow } from '@/components/icons/icons'
import { CheckBoxWithText } from '@/components/inputs/CheckBox'
import { Typography } from '@/components/texts/Typography'
import { colors } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { DIFF_CHECK_HEIGHT, SECTION_HEADER_HEIGHT, TITLE_HEIGHT, VALUE_HEIGHT } from './compareSizes'

type MemoDiffCheckProps = { onlyDiff: boolean; toggleDiff: () => void }

export const MemoDiffCheck = ({ onlyDiff, toggleDiff }: MemoDiffCheckProps) => (
  <CheckBoxWithText label="Zobrazit pouze rozdíly" checked={onlyDiff} toggle={toggleDiff} style={styles.diffCheck} />
)

type MemoSectionHeaderProps = { heading: string; isExpanded: boolean; toggle: () => void }

export const MemoSectionHeader = ({ heading, isExpanded, toggle }: MemoSectionHeaderProps) => {
  const Arrow = isExpanded ? IconUpArrow : IconDownArrow

  return (
    <Pressable role="button" aria-expanded={isExpanded} onPress={toggle} style={styles.header}>
      <Typography semibold numberOfLines={1} style={styles.heading}>
        {heading}
      </Typography>
      <View style={styles.arrow}>
        <Arrow size={20} color={colors.gray} />
      </View>
    </Pressable>
  )
}

/** The title of a parameter. The values stand below it. */
export const Line = ({ title }: { title: string }) => (
  <View style={[styles.title, { backgroundColor: useColors()['compare-line'] }]}>
    <Typography caption bold numberOfLines={1}>
      {title}
    </Typography>
  </View>
)

const styles = StyleSheet.create({
  diffCheck: { height: DIFF_CHECK_HEIGHT, minHeight: DIFF_CHECK_HEIGHT },
  header: { height: SECTION_HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  heading: { flex: 1 },
  arrow: { margin: 5 },
  title: { height: TITLE_HEIGHT, marginBottom: VALUE_HEIGHT, paddingLeft: 5, justifyContent: 'center' },
})
