import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProductFilter } from '@/api/records/category'
import { Button } from '@/components/buttons/Button'
import { MinMaxInput } from '@/components/numberInputs/MinMaxInput'
import { Slider } from '@/components/numberInputs/Slider'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { useCategoryFilterValues, useCategorySetFilterValue } from '@/state/catalogue/categoryHooks'
import { sizes } from '@/theme/tokens'
import { clamp, createRangeValue, getShownRange, type Range } from './filterRange'

/** The store, and with it the server, learns of a range once the customer's hand has rested so long. */
const REST = 500

/** The range that the customer moves, and the stored one whenever nothing moves. */
const useRange = (filter: ProductFilter, bounds: Range, categoryId: string) => {
  const values = useCategoryFilterValues(filter.id, categoryId)
  const setValue = useCategorySetFilterValue(filter, categoryId)
  const [moved, setMoved] = useState<Range>()
  const [seenValues, setSeenValues] = useState(values)
  const [min, max] = bounds

  // Whoever cleared or replaced the stored range meanwhile did so after the last movement.
  if (values !== seenValues) {
    setSeenValues(values)
    setMoved(undefined)
  }

  const store = () => {
    if (moved) {
      const isWhole = moved[0] === min && moved[1] === max
      setValue(undefined, isWhole ? 'clearFilter' : 'replaceAllValuesByOne', [createRangeValue(filter, moved)])
      setMoved(undefined)
    }
  }
  const storeMoved = useEffectEvent(store)

  useEffect(() => {
    const timer = moved && setTimeout(() => storeMoved(), REST)
    return () => clearTimeout(timer)
  }, [moved])
  useEffect(() => () => storeMoved(), [])

  return { range: moved ?? getShownRange(bounds, values), move: setMoved, store }
}

type RangeNumberCustomFilterProps = {
  filter: ProductFilter
  categoryId: string
  onShowingFiltersPress: () => void
}

/** Chooses the values between two numbers. Without both bounds there is nothing to choose from. */
export const RangeNumberCustomFilter = ({ filter, ...props }: RangeNumberCustomFilterProps) => {
  const { min, max } = filter
  return min === undefined || max === undefined ? null : (
    <SliderWithInputsContainer {...props} filter={filter} bounds={[min, max]} />
  )
}

const SliderWithInputsContainer = ({
  filter,
  categoryId,
  bounds,
  onShowingFiltersPress,
}: RangeNumberCustomFilterProps & { bounds: Range }) => {
  const { range, move, store } = useRange(filter, bounds, categoryId)
  const [low, high] = range
  const [min, max] = bounds

  const finishLow = (text: string) => {
    const next = text ? clamp(Number(text), min, high) : low
    if (next !== low) move([next, high])
    return String(next)
  }
  const finishHigh = (text: string) => {
    const next = text ? clamp(Number(text), low, max) : high
    if (next !== high) move([low, next])
    return String(next)
  }

  return (
    <View style={styles.page}>
      <MinMaxInput
        min={low}
        max={high}
        // The first digits of a number are mostly out of the bounds: it counts only once it fits.
        onMinChange={(text) => Number(text) >= min && move([Number(text), high])}
        onMaxChange={(text) => Number(text) <= max && move([low, Number(text)])}
        formatMinValueExternal={finishLow}
        formatMaxValueExternal={finishHigh}
      />
      <Slider
        min={min}
        max={max}
        values={range}
        onValuesChange={([lower, upper]) => move([clamp(lower, min, upper), clamp(upper, lower, max)])}
      />
      <View onStartShouldSetResponder={() => true} onResponderRelease={dismissKeyboard} style={styles.end}>
        <Button
          onPress={() => {
            store()
            onShowingFiltersPress()
          }}
        >
          Zobrazit
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: sizes.screenHorizontalPadding },
  end: { flex: 1, justifyContent: 'flex-end' },
})
