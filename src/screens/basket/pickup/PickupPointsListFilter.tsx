import type { ComponentType } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCheck, IconFilter, IconPlus, type IconProps } from '@/components/icons/icons'
import { RoundBadge } from '@/components/notices/badges'
import { Typography } from '@/components/texts/Typography'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const NAMES: Partial<Record<string, string>> = { ULOZENKA: 'ULOŽENKA', ZASILKOVNA: 'ZÁSILKOVNA' }

/** Network codes come without diacritics. */
export const fixDiacritics = (text: string) => NAMES[text] ?? text

const PillContent = ({ Icon, text, color }: { Icon: ComponentType<IconProps>; text: string; color: string }) => (
  <>
    <Icon size={16} color={color} />
    <Typography caption color={color}>
      {text}
    </Typography>
  </>
)

export const FilterPill = ({ badgeCount = 0 }: { badgeCount?: number }) => (
  <View style={[styles.pill, { backgroundColor: useColors()['filter-pill-background'] }]}>
    <PillContent Icon={IconFilter} text="Filtry" color={colors.white} />
    <RoundBadge count={badgeCount} textColor={colors.navy} withRelativeStyle style={styles.badge} />
  </View>
)

type PickupPointPillProps = { isSelected: boolean; text: string; onPress: () => void }

export const PickupPointPill = ({ isSelected, text, onPress }: PickupPointPillProps) => {
  const themeColors = useColors()
  const active = themeColors['filter-pill-border-active']
  const borderColor = isSelected ? active : themeColors['filter-pill-border-inactive']
  return (
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      {...choiceKeys(onPress)}
      hitSlop={4}
      onPress={onPress}
      style={[styles.pill, { borderColor, backgroundColor: themeColors['background-primary'] }]}
    >
      <PillContent
        Icon={isSelected ? IconCheck : IconPlus}
        text={fixDiacritics(text)}
        color={isSelected ? active : themeColors['filter-pill-text']}
      />
    </Pressable>
  )
}

type PickupPointsListFilterProps = {
  /** Whether each network is chosen. */
  filters: Record<string, boolean>
  /** How many networks the list on screen is limited to. */
  badgeCount?: number
  onPress: (network: string) => void
}

/** The networks whose places are shown; with none chosen, all are. */
export const PickupPointsListFilter = ({ filters, badgeCount, onPress }: PickupPointsListFilterProps) => {
  const networks = Object.entries(filters)
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.pills}
      >
        <FilterPill badgeCount={badgeCount ?? networks.filter(([, isChosen]) => isChosen).length} />
        {networks.map(([network, isChosen]) => (
          <PickupPointPill key={network} text={network} isSelected={isChosen} onPress={() => onPress(network)} />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  pills: {
    flexDirection: 'row',
    columnGap: gap.gap8,
    paddingHorizontal: sizes.screenHorizontalPadding,
    paddingVertical: gap.gap12,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: gap.gap8,
    height: 36,
    paddingHorizontal: gap.gap12,
    borderWidth: 1,
    borderColor: colors.transparent,
    borderRadius: 18,
  },
  badge: { top: 0, backgroundColor: colors.white },
})
