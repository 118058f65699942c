import type { ComponentType, PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import type { IconProps } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type ProductDetailSectionProps = PropsWithChildren<{ title?: string | null; titleTestID?: string }>

/** A block of the page with its heading, if it has one. */
export const ProductDetailSection = ({ title, titleTestID, children }: ProductDetailSectionProps) => (
  <View style={styles.section}>
    {!!title && (
      <Typography h3 bold role="heading" marginBottom={gap.gap12} testID={titleTestID}>
        {title}
      </Typography>
    )}
    {children}
  </View>
)

type SectionLinkProps = { title: string; Icon?: ComponentType<IconProps>; onPress: () => void }

/** A link inside a section. */
export const SectionLink = ({ title, Icon, onPress }: SectionLinkProps) => {
  const color = useColors()['text-link']
  return (
    <Pressable role="button" onPress={onPress} style={styles.link}>
      <Typography h3 color={color} style={styles.linkText}>
        {title}
      </Typography>
      {Icon && <Icon size={12} color={color} />}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  section: { marginVertical: gap.gap8 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 44 },
  linkText: { flexShrink: 1, marginRight: gap.gap8 },
})
