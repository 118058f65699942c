import type { ComponentType } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Coordinates } from '@/api/records/delivery'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCheck, IconFilter, IconPlus, type IconProps } from '@/components/icons/icons'
import { RoundBadge } from '@/components/notices/badges'
import { Typography } from '@/components/texts/Typography'
import { EMPTY_ARRAY } from '@/core/lists'
import { Popup } from '@/core/Popup'
import type { ActionResult } from '@/core/results'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { useCurrentLocation } from '@/state/delivery/locationHooks'
import {
  usePickupPointsFiltersData,
  usePickupPointsIsValidating,
  usePickupPointsSelectedFilters,
  usePickupPointsSelectFilters,
} from '@/state/delivery/pickupPointHooks'
import { useStore } from '@/state/store/useStore'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getChosenNetworks, switchNetwork } from './chosenNetworks'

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

const FilterPill = ({ badgeCount }: { badgeCount: number }) => (
  <View style={[styles.pill, { backgroundColor: useColors()['filter-pill-background'] }]}>
    <PillContent Icon={IconFilter} text="Filtry" color={colors.white} />
    <RoundBadge count={badgeCount} textColor={colors.navy} withRelativeStyle style={styles.badge} />
  </View>
)

type PickupPointPillProps = { isSelected: boolean; text: string; onPress: () => void }

const PickupPointPill = ({ isSelected, text, onPress }: PickupPointPillProps) => {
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
        text={text}
        color={isSelected ? active : themeColors['filter-pill-text']}
      />
    </Pressable>
  )
}

type PickupPointsListFilterProps = {
  load: (place: Coordinates) => Promise<ActionResult>
  onPress: () => void
}

/** The networks whose places are shown; with none chosen, all are. */
export const PickupPointsListFilter = ({ load, onPress }: PickupPointsListFilterProps) => {
  const filters = usePickupPointsFiltersData() ?? EMPTY_ARRAY
  const asked = usePickupPointsSelectedFilters()
  const isAsking = usePickupPointsIsValidating()
  const selectFilters = usePickupPointsSelectFilters()
  const place = useCurrentLocation()
  const chosen = getChosenNetworks(filters, isAsking ? asked : undefined)

  const press = async (network: string) => {
    const next = switchNetwork(filters, chosen, network)
    selectFilters(next)
    onPress()
    const result = await load(place)
    // The customer may have pressed another one meanwhile.
    if (!result.ok && useStore.getState().pickupPoints.selectedFilters === next) {
      selectFilters(getChosenNetworks(filters))
      if (result.error) Popup.show(result.error)
    }
  }

  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.pills}
      >
        <FilterPill badgeCount={getChosenNetworks(filters).length} />
        {filters.map(({ type }) => (
          <PickupPointPill
            key={type}
            text={fixDiacritics(type)}
            isSelected={chosen.includes(type)}
            onPress={() => press(type)}
          />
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
