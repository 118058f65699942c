import { NavigationContainerRefContext } from '@react-navigation/native'
import { use } from 'react'
import { type EnvType, environments } from '@/core/environments'
import { useSetEnvironment } from '@/state/session/environmentHooks'

/** The way back to the tools: the sign-out has taken away whatever was open in the account. */
const PAGES = { routes: [{ name: 'UnAuth' }, { name: 'About' }, { name: 'TestingPage' }], index: 2 }

export const useEnvironmentSwitch = () => {
  const setEnvironment = useSetEnvironment()
  // The page's own navigation ends with the page.
  const root = use(NavigationContainerRefContext)

  return async (type: EnvType, url = environments[type]) => {
    await setEnvironment(type, url)
    root?.navigate('RootTabNavigator', { screen: 'UserTab', params: { state: PAGES } })
  }
}
