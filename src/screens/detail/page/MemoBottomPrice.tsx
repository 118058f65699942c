import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { SellingState } from '@/api/records/product'
import type { ProductDetailProduct } from '@/api/records/productDetail'
import { Button } from '@/components/buttons/Button'
import { IconNotification } from '@/components/icons/icons'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { isDefined } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { getCountForProduct } from '@/shop/cart/cartLines'
import { useCartData } from '@/shop/cart/useCart'
import { useCountdownAvailability } from '@/shop/offers/countdown'
import { isProductSaleAble } from '@/shop/product/isProductSaleAble'
import { ProductPrice } from '@/shop/product/ProductPrice'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { BottomBar } from './BottomBar'
import { useChosenVanillaItems, useRequestConfiguration } from './configuration'
import { getCtaButton } from './ctaButton'
import { useMustBeSignInModal } from './MustBeSignInModal'
import { ProductPriceLevel } from './ProductPriceLevel'
import type { PageProps, SectionProps } from './section'
import { useAddChosen } from './useAddChosen'
import { getExtraPriceDiff } from './vanillaItems'

const PRICE_TEXTS: Partial<Record<SellingState, string>> = {
  PREORDER_KNOWN_PRICE: 'Předobjednávka',
  LONG_TERM_UNAVAILABLE: 'Momentálně nedostupné',
}

/** False for a product that is not on sale now. Its stock and price mean nothing then. */
const hasPrice = (sellingState: SellingState) => isProductSaleAble(sellingState) || sellingState in PRICE_TEXTS

/** A guest is asked to sign in first. */
const useBottomPriceNavigationAction = (productId: string, sellingState: SellingState) => {
  const openAbove = useOpenAbove()
  const isLoggedIn = useIsLoggedIn()
  const { open } = useMustBeSignInModal()
  return {
    onWatchdogPress: () => (isLoggedIn ? openAbove('RootProductWatchDog', { productId, sellingState }) : open()),
  }
}

const MemoProductDetailPriceCtaConfirmButton = ({ detail }: SectionProps) => {
  const { product, recommendedGroups } = detail
  const { id, name, thumbUrl: uri, normalPrice, actionPrice, sellingState, availability, vanillaData } = product
  const openAbove = useOpenAbove()
  const { isRequested, configurationList } = useRequestConfiguration()
  const { chosenVanillaItems } = useChosenVanillaItems()
  const { onAddPress, isVanillaItemsDiff } = useAddChosen(detail)
  const { onWatchdogPress } = useBottomPriceNavigationAction(id, sellingState)
  const { label, action, status, variant } = getCtaButton({
    offer: useCountdownAvailability(product.saleableTo, product.saleableFrom, product.timeLimitedOffer),
    isRequested,
    availability: hasPrice(sellingState) ? availability : undefined,
    isVanillaItemsDiff,
    isSaleable: isProductSaleAble(sellingState),
    isInCart: getCountForProduct(useCartData()?.items, id) > 0,
  })

  const add = async () => {
    const result = await onAddPress()
    if (result?.status === PromiseStatus.SUCCESS) {
      openAbove('PreBasketPage', {
        id,
        name,
        uri,
        normalPrice,
        actionPrice,
        groups: recommendedGroups,
        extraPriceDiff: getExtraPriceDiff(chosenVanillaItems, vanillaData),
        priceWithPoints: product.priceInfo?.priceWithPoints,
      })
    }
  }
  const inquire = () =>
    openAbove('RootAppleConfiguratorInquiry', {
      id,
      uri,
      productName: name,
      configuration: getRecords(configurationList),
    })
  const warn = () =>
    openAbove('NotAvailableWarningPage', { id, uri, name, actionPrice, normalPrice, sellingState, availability })

  return (
    <Button
      status={status}
      variant={variant}
      IconComponent={action === 'WATCH' ? IconNotification : undefined}
      shouldResetVariant={action !== 'ADD'}
      style={styles.button}
      onPress={action && { ADD: add, INQUIRE: inquire, WARN: warn, WATCH: onWatchdogPress }[action]}
      testID="testIDToBasketButton"
    >
      {label}
    </Button>
  )
}

type PanelProps = { product: ProductDetailProduct; isBlackFriday: boolean }

const MemoSaleableProductPanelPrice = ({ product, isBlackFriday }: PanelProps) => {
  const table = useColors(isBlackFriday ? 'DARK' : undefined)
  const { isRequested } = useRequestConfiguration()
  const { chosenVanillaItems } = useChosenVanillaItems()

  return isRequested ? (
    <Typography bold h3 color={table['text-primary']}>
      Cena na vyžádání
    </Typography>
  ) : (
    <>
      <ProductPrice
        horizontal
        priceText={PRICE_TEXTS[product.sellingState]}
        normalPrice={product.normalPrice}
        actionPrice={product.actionPrice}
        sellingState={product.sellingState}
        sale={product.sale}
        bfTheme={isBlackFriday}
        extraPriceDiff={getExtraPriceDiff(chosenVanillaItems, product.vanillaData)}
      />
      <ProductPriceLevel priceLevel={product.priceLevel} />
      {product.pricePerMeasureUnit && (
        <Typography small color={table['text-ProductDetailPriceAndCta-AdditionalInfo']}>
          {product.pricePerMeasureUnit}
        </Typography>
      )}
    </>
  )
}

type PriceAndCtaProps = PageProps & { isBlackFriday: boolean }

export const MemoProductDetailPriceAndCta = ({ detail, isPreview, isBlackFriday }: PriceAndCtaProps) => {
  const { product } = detail
  const table = useColors(isBlackFriday ? 'DARK' : undefined)
  const { isRequested } = useRequestConfiguration()

  return (
    <View style={styles.row}>
      <View style={styles.column}>
        {hasPrice(product.sellingState) ? (
          <MemoSaleableProductPanelPrice product={product} isBlackFriday={isBlackFriday} />
        ) : (
          <Typography bold header color={table['text-ProductDetailPriceAndCta-unavailable']}>
            Nedostupný
          </Typography>
        )}
      </View>
      <View style={isRequested ? styles.wideColumn : styles.column}>
        {!isPreview && <MemoProductDetailPriceCtaConfirmButton detail={detail} />}
      </View>
    </View>
  )
}

/** The bar over the lower edge of the page: what the product costs and the way onward. */
export const MemoBottomPrice = (page: PageProps) => {
  const isBlackFriday = useIsBlackFridayActive()

  return (
    <BottomBar>
      {/* The page that opened this one may not have known the price. */}
      {(!page.isPreview || isDefined(page.detail.product.normalPrice)) && (
        <MemoProductDetailPriceAndCta {...page} isBlackFriday={isBlackFriday} />
      )}
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: gap.gap8 },
  column: { flex: 1 },
  wideColumn: { flex: 2 },
  // On a narrow phone the label needs the room.
  button: { paddingHorizontal: gap.gap8 },
})
