import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconStart } from '@/components/icons/icons'
import { MenuItem, MenuItems } from '@/components/lists/MenuItems'
import { Typography } from '@/components/texts/Typography'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getInfoMenuItemsForActions, getMyRyxMenuItems } from './menus/accountMenus'
import { UserAvatar } from './UserAvatar'
import { useSubmitAvatar } from './useSubmitAvatar'

type MyRyxAuthorizedPageProps = {
  ryxItems: Parameters<typeof getMyRyxMenuItems>[0]
  infoItems: Parameters<typeof getInfoMenuItemsForActions>[0]
  onLogoutPress: () => void
  userName: string
  email?: string | null
  alias?: string | null
  avatarUri?: string | null
  isInProgressLogout?: boolean
}

/** Who is signed in, and the way to everything that is theirs. */
export const MyRyxAuthorizedPage = ({
  ryxItems,
  infoItems,
  onLogoutPress,
  userName,
  email,
  alias,
  avatarUri,
  isInProgressLogout,
}: MyRyxAuthorizedPageProps) => {
  const navigation = useNavigation()
  const { submitMedia } = useSubmitAvatar()

  return (
    <View testID="testIDMyRyxAuthorizedPage">
      <View style={[styles.header, { backgroundColor: useColors()['background-tertiary'] }]}>
        <UserAvatar avatarUri={avatarUri} submitMedia={submitMedia} alias={alias} />
        <Pressable role="button" onPress={() => navigation.navigate('RootBillingAddress')} style={styles.person}>
          <Typography semibold numberOfLines={1}>
            {userName}
          </Typography>
          <Typography numberOfLines={1}>{email}</Typography>
        </Pressable>
      </View>
      <View style={styles.menus}>
        <MenuItems title="Moje RYX" items={getMyRyxMenuItems(ryxItems)} />
        <MenuItems title="Kontakt" items={getInfoMenuItemsForActions(infoItems)} />
        <MenuItem
          title="Odhlásit se"
          Icon={IconStart}
          isLoading={isInProgressLogout}
          onPress={onLogoutPress}
          testID="testIDLogoutButton"
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    height: 98,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: sizes.screenHorizontalPadding,
  },
  person: { flex: 1, minHeight: 44, justifyContent: 'center', marginLeft: gap.gap16 },
  menus: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap24 },
})
