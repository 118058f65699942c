import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Pressable } from '@/components/buttons/Pressable'
import { IconRightArrow } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { AlphaMask } from '@/platform/views/AlphaMask'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'

const END = [
  { at: 0.9, opacity: 1 },
  { at: 1, opacity: 0 },
]

/** The way from the shop's top category to the product's own. */
export const MemoCategoryLink = ({ detail }: SectionProps) => {
  const navigation = useNavigation()
  const colors = useColors()
  const [isScrolled, setIsScrolled] = useState(false)
  const steps = getRecords(detail.product.defaultCategory?.path)

  return (
    <AlphaMask
      // The beginning is whole until there is something before it.
      stops={[{ at: 0, opacity: 0 }, { at: isScrolled ? 0.1 : 0, opacity: 1 }, ...END]}
      style={styles.frame}
    >
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={() => setIsScrolled(true)}
        contentContainerStyle={styles.steps}
      >
        {steps.map(({ id, name }, index) => (
          <View key={id} style={styles.step}>
            <Pressable role="link" hitSlop={12} onPress={() => navigation.navigate('SpecCategoryList', { id, name })}>
              <Typography color={colors['link-primary']}>{name}</Typography>
            </Pressable>
            {index < steps.length - 1 && <IconRightArrow size={14} color={colors['text-primary']} />}
          </View>
        ))}
      </ScrollView>
    </AlphaMask>
  )
}

const styles = StyleSheet.create({
  frame: { width: '100%' },
  // The last step can be scrolled out of the faded end.
  steps: { paddingVertical: gap.gap16, paddingLeft: gap.gap12, paddingRight: '10%' },
  step: { flexDirection: 'row', alignItems: 'center', columnGap: 6, marginRight: 6 },
})
