import type { ComponentType } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { border, colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { IconExternal, type IconProps, IconRightArrow } from '../icons/icons'
import { Typography } from '../texts/Typography'

export type MenuItemProps = {
  title: string
  Icon?: ComponentType<IconProps>
  onPress?: () => void
  /** "arrow", "external", or a counter, which is drawn only with a `type`. */
  badge?: string | number
  type?: 'classic' | 'bonusClub'
  /** A spinner in place of the icon. */
  isLoading?: boolean
  isHidden?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

export const MenuItemTitle = ({
  Icon,
  title,
  isIconVisible = true,
}: Pick<MenuItemProps, 'Icon' | 'title'> & { isIconVisible?: boolean }) => {
  const color = useColors()['text-menuItem']
  return (
    <View style={styles.title}>
      {Icon && isIconVisible && (
        <View style={styles.icon}>
          <Icon size={16} color={color} />
        </View>
      )}
      <Typography semibold color={color} style={styles.titleText} testID="testIDSubCategoryDetail">
        {title}
      </Typography>
    </View>
  )
}

export const MenuItemBadge = ({ badge, type }: Pick<MenuItemProps, 'badge' | 'type'>) => {
  const themeColors = useColors()
  if (badge === 'arrow' || badge === 'external') {
    const Icon = badge === 'arrow' ? IconRightArrow : IconExternal
    return (
      <View style={styles.mark}>
        <Icon size={16} color={themeColors['text-menuItem']} />
      </View>
    )
  }
  if (badge === undefined || !type) {
    return null
  }

  const isBonusClub = type === 'bonusClub'
  const classicFill = badge === 0 ? colors.gray : themeColors['background-MenuItemBadge']
  const fill = isBonusClub ? themeColors['background-BonusClubBadge'] : classicFill
  return (
    <View style={[styles.pill, { backgroundColor: fill }]}>
      <Typography size={11} color={isBonusClub ? colors.black : colors.white}>
        {badge}
      </Typography>
    </View>
  )
}

export const MenuItem = ({
  title,
  Icon,
  onPress,
  badge,
  type,
  isLoading = false,
  isHidden = false,
  style,
  testID,
}: MenuItemProps) => {
  const themeColors = useColors()
  if (isHidden) {
    return null
  }

  return (
    <Pressable
      role="button"
      aria-busy={isLoading}
      onPress={onPress}
      testID={testID}
      style={[
        styles.row,
        { borderColor: themeColors['background-badgePicker'], backgroundColor: themeColors['background-menuItem'] },
        style,
      ]}
    >
      <View style={styles.title}>
        {isLoading && (
          <ActivityIndicator aria-hidden size={16} color={themeColors['text-menuItem']} style={styles.icon} />
        )}
        <MenuItemTitle Icon={Icon} title={title} isIconVisible={!isLoading} />
      </View>
      <MenuItemBadge badge={badge} type={type} />
    </Pressable>
  )
}

export type MenuItemsProps = { items: MenuItemProps[]; title?: string; style?: StyleProp<ViewStyle> }

/** Menu rows under an optional section title. */
export const MenuItems = ({ items, title, style }: MenuItemsProps) => (
  <View style={[styles.column, style]}>
    {title ? (
      <Typography semibold style={styles.sectionTitle}>
        {title}
      </Typography>
    ) : null}
    {items.map((item) => (
      <MenuItem key={item.title} {...item} style={[styles.spaced, item.style]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: 48,
    borderWidth: 1,
    borderRadius: border.radiusLarge,
    paddingHorizontal: gap.gap16,
    paddingVertical: gap.gap8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  titleText: { flexShrink: 1 },
  icon: { marginRight: gap.gap8 },
  mark: { marginLeft: gap.gap8, paddingHorizontal: 7 },
  pill: {
    height: 16,
    minWidth: 16,
    marginLeft: gap.gap8,
    borderRadius: 40,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  column: { marginBottom: gap.gap24 },
  sectionTitle: { marginLeft: 3 },
  spaced: { marginTop: gap.gap12 },
})
