import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconPencil, IconUser } from '@/components/icons/icons'
import { AuthorPicture } from '@/shop/discussion/author'
import { colors } from '@/theme/tokens'

type UserAvatarProps = { avatarUri?: string | null; submitMedia: () => void; alias?: string | null }

export const UserAvatar = ({ avatarUri, submitMedia, alias }: UserAvatarProps) => (
  <Pressable role="button" aria-label="Změnit profilový obrázek" onPress={submitMedia}>
    {avatarUri || alias ? (
      <AuthorPicture alias={alias} avatar={avatarUri} />
    ) : (
      <View style={styles.nobody}>
        <IconUser size={28} color={colors.white} />
      </View>
    )}
    <View style={styles.pencil}>
      <IconPencil size={12} color={colors.grayDarken3} />
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  nobody: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grayDarken3,
  },
  pencil: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.grayLighten4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
})
