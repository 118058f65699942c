import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { sendInTurn } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import { getFailureKind, isUnclear, RequestFailure } from '@/api/RequestFailure'
import { BlueBox } from '@/components/notices/boxes'
import { LoadingLayout } from '@/components/page/LoadingLayout'
import { Error as ErrorPage, getMistakes } from '@/components/page/pageErrors'
import { Template } from '@/components/page/Template'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { POPUP } from '@/core/Popup'
import type { ScreenProps } from '@/navigation/routes'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { useProductsData } from '@/shop/product/productData'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useFormPage } from '../useFormPage'
import { ReviewForm } from './ReviewForm'
import { getReviewSubject, useReviewCreation } from './reviews'
import { initialNewReviewValues } from './reviewValues'

/** With a `failure`, the shop has not said whether the customer may write. */
type Permission = { isGiven: boolean; failure?: unknown }

const REFUSED: Permission = { isGiven: false }

/** False if the shop is in trouble or was asked too often: that says nothing about who has bought the product. */
const isRefusal = (failure: unknown) =>
  !isUnclear(getFailureKind(failure)) && !(failure instanceof RequestFailure && failure.response?.status === 429)

const askPermission = async (productId: string): Promise<Permission> => {
  try {
    // A successful status means yes, whatever the body says.
    await sendInTurn(REQUEST_API.CHECK_REVIEW(productId))
    return { isGiven: true }
  } catch (failure) {
    return isRefusal(failure) ? REFUSED : { isGiven: false, failure }
  }
}

/**
 * Whether the customer may review the product: only buyers may. Undefined until the shop has answered. Once given, the
 * permission stays, even if the session ends while he writes.
 */
const usePermission = (productId: string) => {
  const [permission, setPermission] = useState<Permission>()
  const isLoggedIn = useIsLoggedIn()

  const ask = async () => {
    setPermission(undefined)
    setPermission(await askPermission(productId))
  }
  const askFirst = useEffectEvent(() => {
    if (!permission?.isGiven) void ask()
  })
  useEffect(() => {
    if (isLoggedIn) askFirst()
  }, [isLoggedIn])

  return { permission: permission ?? (isLoggedIn ? undefined : REFUSED), ask }
}

export const AddReviewPage = ({ route }: ScreenProps<'RootProductDetailAddReview'>) => {
  const { item } = route.params
  const { data, isLoading } = useProductsData(item.id)
  const name = item.name || data?.product.name
  const thumbUrl = item.thumbUrl || data?.product.thumbUrl
  const isKnown = !!name && !!thumbUrl
  const { permission, ask } = usePermission(item.id)
  const { onSubmit } = useFormPage(useReviewCreation(item.id), POPUP.newReviewAdd)
  const themeColors = useColors()

  if (permission?.isGiven === false && !permission.failure) {
    return (
      <ViewWithBackground style={styles.refusal}>
        <BlueBox text="Je nám líto, ale hodnocení produktu je vyhrazeno pouze uživatelům, kteří si produkt již zakoupili." />
      </ViewWithBackground>
    )
  }
  if (!permission || (!isKnown && isLoading)) {
    return (
      <ViewWithBackground>
        <LoadingLayout hasDelay />
      </ViewWithBackground>
    )
  }
  return (
    <ErrorPage
      errors={[
        ...getMistakes({ error: permission.failure, isValidating: false, mutate: ask }, undefined, {
          MissingInfo: POPUP.createReviewError,
        }),
        { is: !isKnown, text: 'Chybí informace o produktu.' },
      ]}
      onButtonPress={ask}
    >
      <Template fullscreen>
        <View style={[styles.product, { borderColor: themeColors['border-reviews-form'] }]}>
          <ProductPicture uri={thumbUrl} width={72} height={50} />
          <Typography style={styles.name}>{name}</Typography>
        </View>
        <ReviewForm subject={getReviewSubject(item.id)} start={{ empty: initialNewReviewValues }} onSubmit={onSubmit} />
      </Template>
    </ErrorPage>
  )
}

const styles = StyleSheet.create({
  refusal: { justifyContent: 'center', paddingHorizontal: gap.gap20 },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap12,
    paddingHorizontal: sizes.screenHorizontalPadding,
    paddingVertical: gap.gap12,
    borderBottomWidth: 1,
  },
  name: { flex: 1 },
})
