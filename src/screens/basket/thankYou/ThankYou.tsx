import { CommonActions, useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { getUserOrderDetailNavigationState } from '@/shop/order/getUserOrderDetailNavigationState'
import { TimelineSection } from '@/shop/order/timeline/TimelineSection'
import { usePersonNumber } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'
import { DeliveryDateSection } from './DeliveryDateSection'
import { LookingForwardSection } from './LookingForwardSection'
import { NeedHelpSection } from './NeedHelpSection'
import { NextStepsSection } from './NextStepsSection'
import { OrderDetailSection } from './OrderDetailSection'
import { OrderPlaceSection } from './OrderPlaceSection'

type Page = ScreenProps<'RootThankYou'>

/** Goes away once somebody else has signed in, and shows him nothing of the order. */
export const ThankYou = (page: Page) => {
  const { navigation, route } = page
  const personNumber = usePersonNumber()
  const isOthersOrder = (route.params?.personNumber ?? personNumber) !== personNumber

  useFocusEffect(
    useCallback(() => {
      if (isOthersOrder) navigation.popToTop()
    }, [isOthersOrder, navigation]),
  )
  return isOthersOrder ? null : <Thanks {...page} />
}

const Thanks = ({ navigation, route }: Page) => {
  const { address, order, shipping, deliveryData, nextSteps, cart, price, currencySymbol } = route.params ?? {}
  useLeavingCheckoutBehind({ navigation, route })

  const goToOrderDetail = () => {
    if (order?.id) {
      const state = getUserOrderDetailNavigationState(order.id)
      navigation.navigate('RootTabNavigator', { screen: 'UserTab', params: { state } })
    }
  }

  return (
    <Template padding fullscreen>
      <Typography size={20} bold success center role="heading" marginBottom={gap.gap12}>
        Děkujeme za vaši objednávku
      </Typography>
      <Typography center>
        {/* Only as an element of its own does this text keep "e-mail" on one line. */}
        <Typography>
          {'Pouštíme se do práce, ať k vám zboží dorazí co nejdřív. Do pár minut vám na e-mail\u00a0'}
        </Typography>
        <Typography bold>{address?.email}</Typography> dorazí ještě rekapitulace objednávky.
      </Typography>
      <TimelineSection isPaid shippingVariant={shipping?.variant ?? 'NOT_PERSONAL'} />
      <DeliveryDateSection deliveryData={deliveryData} />
      <OrderDetailSection orderNumber={order?.number} onGoOrderDetailPress={goToOrderDetail} />
      <OrderPlaceSection {...route.params} />
      <NextStepsSection nextSteps={nextSteps} />
      <LookingForwardSection cart={cart} price={price} currencySymbol={currencySymbol} />
      <NeedHelpSection onGoOrderDetailPress={goToOrderDetail} />
    </Template>
  )
}

/** The order is placed: going back leads to where the shopping began, and a basket opened from here is a new one. */
const useLeavingCheckoutBehind = ({ navigation, route }: Page) =>
  useEffect(
    () =>
      navigation.dispatch((state) => {
        const own = state.routes.findIndex(({ key }) => key === route.key)
        const routes = state.routes.filter((_, place) => place === 0 || place >= own)
        return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
      }),
    [navigation, route.key],
  )
