import { CommonActions, NavigationContainer } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { logScreenView } from '@/core/analyticsEvents'
import { AddressProvider } from '@/data/AddressProvider'
import { useWebConfigInitData } from '@/data/blackFriday'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { LocalSettingsProvider } from '@/data/LocalSettingsProvider'
import { readFailedAgain } from '@/data/reading/rereading'
import { useKnownCustomer } from '@/data/userData'
import { StaffPanel } from '@/devtools/StaffPanel'
import { useShouldShowStaffPanel } from '@/devtools/staff'
import { getDocumentTitle } from '@/navigation/getDocumentTitle'
import { navigationRef, openNestedRoute } from '@/navigation/openNestedRoute'
import { preloadOpenedPage } from '@/navigation/preloadOpenedPage'
import { RootNavigator } from '@/navigation/RootNavigator'
import { findRoute } from '@/navigation/routeTable'
import { useLinks } from '@/navigation/useLinks'
import { useNavigationTheme } from '@/navigation/useNavigationTheme'
import { nameDocument } from '@/platform/system/nameDocument'
import { whenIdle } from '@/platform/system/whenIdle'
import { offerRoutes } from '@/platform/testPhone/offerRoutes'
import { HomePageScrollUpProvider } from '@/screens/home/HomePageScrollUpProvider'
import { HistoryProvider } from '@/shop/history/HistoryProvider'
import { OfficeStatusProvider } from '@/shop/pickup/OfficeStatusProvider'
import { resumeThanks, useSentOrder } from './sentOrder'
import { useBFUpdateData } from './useBFUpdateData'
import { useOneSignalSetup } from './useOneSignalSetup'

const useIsTime = (delay: number) => {
  const [isTime, setIsTime] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setIsTime(true), delay)
    return () => clearTimeout(timer)
  }, [delay])

  return isTime
}

const PRODUCT_PAGE_DELAY = 2500

/**
 * Nearly every customer opens a product. So the code of that page is loaded beforehand, but not before the first page
 * stands.
 */
const useLoadedProductPage = () => {
  const isTime = useIsTime(PRODUCT_PAGE_DELAY)

  useEffect(() => (isTime ? whenIdle(() => findRoute('RootProductDetail')?.screen?.preload?.()) : undefined), [isTime])
}

/** A component of its own: what these hooks read changes often, and the navigation must not be drawn again for it. */
const BackgroundWork = () => {
  useWebConfigInitData()
  useBFUpdateData()
  useOneSignalSetup()
  useKnownCustomer()
  useSentOrder()
  useLoadedProductPage()
  return null
}

const BACKGROUND_DELAY = 300

/** Begins a little later, because requests go one by one, and those of the first page must not wait. */
const LaterBackgroundWork = () => useIsTime(BACKGROUND_DELAY) && <BackgroundWork />

const Staff = () => <StaffPanel isVisible={useShouldShowStaffPanel()} />

const getRouteName = () => navigationRef.getCurrentRoute()?.name

const NavigatorContent = () => {
  const lastRouteName = useRef<string>(undefined)

  const rememberRoute = () => {
    lastRouteName.current = getRouteName()
    nameDocument(getDocumentTitle(navigationRef.getCurrentRoute()))
  }
  const start = () => {
    rememberRoute()
    // Only this event tells of an action before its page is drawn, so that the page's reads can start early. It can go when
    // the library has one that is meant for others.
    navigationRef.addListener('__unsafe_action__', ({ data }) => preloadOpenedPage(data.action))
    offerRoutes((name, params) => navigationRef.dispatch(CommonActions.navigate(name, params)))
    void resumeThanks()
  }
  const reportScreen = () => {
    const routeName = getRouteName()
    if (routeName && routeName !== lastRouteName.current) {
      void logScreenView(routeName)
    }
    rememberRoute()
    readFailedAgain()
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
      <Staff />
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
