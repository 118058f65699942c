import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import type { ScreenProps } from '@/navigation/routes'
import { getMyRyxPrivacyMenuItems } from './accountMenus'
import { getWebPageUrl } from './infoMenuActions'

type MyRyxPrivacyPageProps = { items: Parameters<typeof getMyRyxPrivacyMenuItems>[0] }

export const MyRyxPrivacyPage = ({ items }: MyRyxPrivacyPageProps) => (
  <MenuItems items={getMyRyxPrivacyMenuItems(items)} />
)

/** The page of the route: says where the rows lead. */
export const MyRyxPrivacyPageContainer = ({ navigation }: ScreenProps<'Privacy'>) => {
  const { openLink } = useInAppBrowser()

  return (
    <Template padding animate={false}>
      <MyRyxPrivacyPage
        items={{
          principles: { onPress: () => openLink(getWebPageUrl('/soukromi')) },
          protection: { onPress: () => openLink(getWebPageUrl('/soukromi/ochrana-udaju')) },
          'personal-data': { onPress: () => navigation.navigate('PersonalData') },
        }}
      />
    </Template>
  )
}
