import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import type { ScreenProps } from '@/navigation/routes'
import { getMyRyxPrivacyMenuItems } from './accountMenus'
import { getWebPageUrl } from './infoMenuActions'

export const MyRyxPrivacyPage = ({ navigation }: ScreenProps<'Privacy'>) => {
  const { openLink } = useInAppBrowser()

  return (
    <Template padding animate={false}>
      <MenuItems
        items={getMyRyxPrivacyMenuItems({
          principles: { onPress: () => openLink(getWebPageUrl('/soukromi')) },
          protection: { onPress: () => openLink(getWebPageUrl('/soukromi/ochrana-udaju')) },
          'personal-data': { onPress: () => navigation.navigate('PersonalData') },
        })}
      />
    </Template>
  )
}
