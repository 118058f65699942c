import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { deviceInfo } from '@/platform/system/deviceInfo'
import { useHeaderHeight } from '@/shop/header/headerStyles'
import { useEnvironmentType, useOptionalVersion } from '@/state/session/environmentHooks'
import { colors, gap } from '@/theme/tokens'

/** Floats over every page and tells which shop the application talks to, and as which version. */
export const StaffPanel = ({ isVisible }: { isVisible: boolean }) => {
  const { navigate } = useNavigation()
  const environmentType = useEnvironmentType()
  const optionalVersion = useOptionalVersion()
  const top = useHeaderHeight()
  if (!isVisible) return null

  return (
    <Pressable
      role="button"
      onPress={() => navigate('TestingPage')}
      style={[styles.bar, { top }]}
      testID="testIDStaffPanel"
    >
      <Typography white numberOfLines={1}>
        <Typography white testID="testIDHeaderEnvironmentType">{`${environmentType} / `}</Typography>
        <Typography white testID="testIDHeaderBuildNumber">{`${deviceInfo.buildNumber} / `}</Typography>
        <Typography white testID="testIDHeaderVersion">
          {deviceInfo.appVersion}
        </Typography>
        {optionalVersion !== null && (
          <Typography white testID="testIDHeaderOptionalVersion">{` / ${optionalVersion}`}</Typography>
        )}
      </Typography>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 999,
    left: '25%',
    minWidth: 174,
    maxWidth: '75%',
    height: 21,
    paddingHorizontal: gap.gap12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
    opacity: 0.8,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
  },
})
