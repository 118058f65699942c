import { CommonActions, NavigationContainer } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { logScreenView } from '@/core/analyticsEvents'
import { AddressProvider } from '@/data/AddressProvider'
import { useWebConfigInitData } from '@/data/blackFriday'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { LocalSettingsProvider } from '@/data/LocalSettingsProvider'
import { navigationRef, openNestedRoute } from '@/navigation/openNestedRoute'
import { preloadOpenedPage } from '@/navigation/preloadOpenedPage'
import { RootNavigator } from '@/navigation/RootNavigator'
import { findRoute } from '@/navigation/routeTable'
import { useLinks } from '@/navigation/useLinks'
import { useNavigationTheme } from '@/navigation/useNavigationTheme'
import { offerRoutes } from '@/platform/testPhone/offerRoutes'
import { HomePageScrollUpProvider } from '@/screens/home/HomePageScrollUpProvider'
import { HistoryProvider } from '@/shop/history/HistoryProvider'
import { OfficeStatusProvider } from '@/shop/pickup/OfficeStatusProvider'
import { useBFUpdateData } from './useBFUpdateData'
import { useOneSignalSetup } from './useOneSignalSetup'
import { useUnansweredOrder } from './useUnansweredOrder'

const PRODUCT_PAGE_DELAY = 3000

/** Nearly every customer opens a product: its page should not wait for its code then, nor the first page for it now. */
const useLoadedProductPage = () =>
  useEffect(() => {
    const timer = setTimeout(() => findRoute('RootProductDetail')?.screen?.preload?.(), PRODUCT_PAGE_DELAY)
    return () => clearTimeout(timer)
  }, [])

/** A component of its own: what these hooks read changes often, and the navigation must not be drawn again for it. */
const BackgroundWork = () => {
  useWebConfigInitData()
  useBFUpdateData()
  useOneSignalSetup()
  useUnansweredOrder()
  useLoadedProductPage()
  return null
}

const BACKGROUND_DELAY = 300

/** Calls pass one after the other, so the first page asks the shop first. */
const LaterBackgroundWork = () => {
  const [isTime, setIsTime] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setIsTime(true), BACKGROUND_DELAY)
    return () => clearTimeout(timer)
  }, [])

  return isTime && <BackgroundWork />
}

const getRouteName = () => navigationRef.getCurrentRoute()?.name

const NavigatorContent = () => {
  const lastRouteName = useRef<string>(undefined)

  const rememberRoute = () => {
    lastRouteName.current = getRouteName()
  }
  const start = () => {
    rememberRoute()
    // Nothing else tells of an action before its page is drawn. Without this event, pages would only ask later.
    navigationRef.addListener('__unsafe_action__', ({ data }) => preloadOpenedPage(data.action))
    offerRoutes((name, params) => navigationRef.dispatch(CommonActions.navigate(name, params)))
  }
  const reportScreen = () => {
    const routeName = getRouteName()
    if (routeName && routeName !== lastRouteName.current) {
      void logScreenView(routeName)
    }
    rememberRoute()
  }

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={useNavigationTheme()}
      {...useLinks()}
      documentTitle={{ enabled: false }}
      onReady={start}
      onStateChange={reportScreen}
      onUnhandledAction={openNestedRoute}
    >
      <RootNavigator />
    </NavigationContainer>
  )
}

/** The providers and the background work of the whole application, and its navigation. */
const Container = () => (
  <AddressProvider>
    <FavoritesProvider>
      <HistoryProvider>
        <LocalSettingsProvider>
          <OfficeStatusProvider>
            <HomePageScrollUpProvider>
              <LaterBackgroundWork />
              <NavigatorContent />
            </HomePageScrollUpProvider>
          </OfficeStatusProvider>
        </LocalSettingsProvider>
      </HistoryProvider>
    </FavoritesProvider>
  </AddressProvider>
)

export default Container
