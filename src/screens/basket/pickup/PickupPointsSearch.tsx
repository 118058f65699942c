import type { ComponentType } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { PickupPointSuggestion } from '@/api/records/delivery'
import { Pressable } from '@/components/buttons/Pressable'
import { IconHistory, type IconProps } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { usePickupPointsSearchHistory } from '@/state/delivery/pickupPointHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type RowProps = { title: string; subtitle?: string; Icon?: ComponentType<IconProps>; onPress: () => void }

const Row = ({ title, subtitle, Icon, onPress }: RowProps) => {
  const themeColors = useColors()
  return (
    <Pressable role="button" onPress={onPress} style={[styles.row, { borderColor: themeColors['border-tertiary'] }]}>
      {Icon && <Icon size={20} color={themeColors['text-timeline-black']} />}
      <View style={styles.texts}>
        <Typography bold>{title}</Typography>
        {!!subtitle && (
          <Typography caption color={themeColors['text-params']}>
            {subtitle}
          </Typography>
        )}
      </View>
    </Pressable>
  )
}

type PickupPointsSearchProps = {
  addressCompletions: PickupPointSuggestion[]
  onPress: (completion: PickupPointSuggestion) => void
  onHistoryPress: (text: string) => void
}

/** Suggestions for the typed text. While there are none, the earlier searches. */
export const PickupPointsSearch = ({ addressCompletions, onPress, onHistoryPress }: PickupPointsSearchProps) => {
  const history = usePickupPointsSearchHistory()
  const renderSearch = (text: string) => (
    <Row key={text} title={text} Icon={IconHistory} onPress={() => onHistoryPress(text)} />
  )

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
      {addressCompletions.length === 0
        ? history.map(renderSearch)
        : addressCompletions.map((completion) => {
            const { suggestFirstRow: title, district, municipality } = completion
            // Without a district and a municipality, the suggestion is only a text to search for.
            return district && municipality ? (
              <Row
                key={`${title} ${district} ${municipality}`}
                title={title}
                subtitle={`${district}, ${municipality}`}
                onPress={() => onPress(completion)}
              />
            ) : (
              renderSearch(title)
            )
          })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: gap.gap12,
    minHeight: 44,
    paddingVertical: gap.gap8,
    borderTopWidth: 1,
  },
  texts: { flexShrink: 1 },
})
