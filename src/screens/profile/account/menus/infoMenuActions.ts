import type { RootStackParamList, RouteName } from '@/navigation/routes'
import { BUILD_SETTINGS } from '@/platform/system/settings'

type PlainRoute = { [Name in RouteName]: undefined extends RootStackParamList[Name] ? Name : never }[RouteName]
/** Opens a route that needs no parameters. */
export type OpenRoute = (route: PlainRoute) => void

/** A page of the shop's own web site. */
export const getWebPageUrl = (path: string) => `${BUILD_SETTINGS.hosts.PRODUCTION}${path}`

export const getInfoMenuActions = (open: OpenRoute, openLink: (url: string) => unknown) => {
  const openWebPage = (path: string) => () => void openLink(getWebPageUrl(path))

  return {
    about: { onPress: () => open('About') },
    offices: { onPress: () => open('RootOffice') },
    DarkModePage: { onPress: () => open('DarkModePage') },
    contacts: { onPress: openWebPage('/kontakty') },
    techQuestions: { onPress: () => open('TechQuestionsSearch') },
    delivery_and_payment: { onPress: openWebPage('/doprava-a-platba/clanek') },
    terms: { onPress: openWebPage('/obchodni-podminky/clanek') },
  }
}
