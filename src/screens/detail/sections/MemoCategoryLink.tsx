import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Pressable } from '@/components/buttons/Pressable'
import { IconRightArrow } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'

/** The way from the shop's top category to the product's own. */
export const MemoCategoryLink = ({ detail }: SectionProps) => {
  const navigation = useNavigation()
  const colors = useColors()
  const [isScrolled, setIsScrolled] = useState(false)
  const steps = getRecords(detail.product.defaultCategory?.path)
  const ground = colors['background-primary']

  return (
    <View>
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
      {/* The left edge fades only after scrolling: before that, nothing is hidden there. */}
      {isScrolled && (
        <View style={[styles.edge, { left: 0, backgroundImage: `linear-gradient(to left, ${ground}00, ${ground})` }]} />
      )}
      <View style={[styles.edge, { right: 0, backgroundImage: `linear-gradient(to right, ${ground}00, ${ground})` }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  // Room at the end, so that the last step can be scrolled out of the faded edge.
  steps: { paddingVertical: gap.gap16, paddingLeft: gap.gap12, paddingRight: '10%' },
  step: { flexDirection: 'row', alignItems: 'center', columnGap: 6, marginRight: 6 },
  edge: { position: 'absolute', top: 0, bottom: 0, width: '10%', pointerEvents: 'none' },
})
