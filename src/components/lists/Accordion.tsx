import { type PropsWithChildren, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { animateNextLayout } from '@/platform/motion/layoutAnimation'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { IconDownArrow, IconUpArrow } from '../icons/icons'
import { Typography } from '../texts/Typography'

export type AccordionProps = PropsWithChildren<{
  title: string
  isFullWidth?: boolean
  withContentPadding?: boolean
  /** Whether it starts open. */
  isExpanded?: boolean
}>

/** A bordered box whose title row opens and closes its content. */
export const Accordion = ({
  title,
  children,
  isFullWidth = false,
  withContentPadding = false,
  isExpanded: startsExpanded = false,
}: AccordionProps) => {
  const [isExpanded, setIsExpanded] = useState(startsExpanded)
  const themeColors = useColors()
  const color = themeColors['text-link']
  const Arrow = isExpanded ? IconUpArrow : IconDownArrow

  const toggle = () => {
    animateNextLayout()
    setIsExpanded(!isExpanded)
  }

  return (
    <View
      style={[
        styles.box,
        isFullWidth && styles.fullWidth,
        isExpanded && styles.expandedBox,
        { borderColor: themeColors['border-quaternary'] },
      ]}
    >
      <Pressable role="button" aria-expanded={isExpanded} onPress={toggle} style={styles.titleRow}>
        <Typography semibold color={color} style={styles.title}>
          {title}
        </Typography>
        <Arrow size={16} color={color} />
      </Pressable>
      {isExpanded && <View style={withContentPadding && styles.padded}>{children}</View>}
    </View>
  )
}

const STEP = 2

export type NestedAccordionProps = { children: ReactNode[]; withContentPadding?: boolean; isExpanded?: boolean }

/** Reveals a long list two elements at a time, then folds it away again. */
export const NestedAccordion = ({
  children,
  withContentPadding = false,
  isExpanded: startsExpanded = false,
}: NestedAccordionProps) => {
  const color = useColors()['link-primary']
  const [isExpanded, setIsExpanded] = useState(startsExpanded)
  const [shownCount, setShownCount] = useState(0)
  const hiddenCount = children.length - shownCount
  const hasMore = hiddenCount > 0
  const Arrow = hasMore ? IconDownArrow : IconUpArrow

  const press = () => {
    animateNextLayout()
    setIsExpanded(hasMore)
    setShownCount(hasMore ? shownCount + STEP : 0)
  }

  return (
    <View>
      {isExpanded && <View style={withContentPadding && styles.padded}>{children.slice(0, shownCount)}</View>}
      <Pressable role="button" aria-expanded={isExpanded} onPress={press} style={styles.link}>
        <Typography semibold color={color} style={styles.linkText}>
          {hasMore ? `Zobrazit více (${Math.min(STEP, hiddenCount)})` : 'Zobrazit méně'}
        </Typography>
        <Arrow size={16} color={color} />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: '90%', borderWidth: 1, borderRadius: border.radiusLarge },
  fullWidth: { width: '100%' },
  expandedBox: { paddingBottom: gap.gap16 },
  titleRow: {
    minHeight: 48,
    paddingHorizontal: gap.gap16,
    paddingVertical: gap.gap8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: gap.gap12,
  },
  title: { flexShrink: 1 },
  padded: { paddingHorizontal: gap.gap16 },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  linkText: { marginRight: gap.gap12 },
})
