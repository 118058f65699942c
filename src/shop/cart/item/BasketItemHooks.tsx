import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { CartItemHook } from '@/api/records/cart'
import type { SellingState } from '@/api/records/product'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import { IconButton } from '@/components/buttons/IconButton'
import { Pressable } from '@/components/buttons/Pressable'
import { IconInfo } from '@/components/icons/icons'
import { useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import {
  getBasketHookArticleTitleAndHTML,
  getBasketHookNameWithCount,
  getBasketHookPoints,
  getBasketHookPriceText,
  isBasketHookPressable,
} from './attachedServices'
import { ServiceArticle } from './ServiceArticle'

type SingleHookProps = {
  id?: string
  name: string
  price: string | null
  points?: number
  sellingState?: SellingState
  onPress: (name: string, id?: string, sellingState?: SellingState) => void
  articleTitle?: string
  articleHtml?: string
  isPressable: boolean
}

export const MemoYellowBoxSingleHook = ({
  id,
  name,
  price,
  points,
  sellingState,
  onPress,
  articleTitle,
  articleHtml,
  isPressable,
}: SingleHookProps) => {
  const themeColors = useColors()
  const article = useModal()
  const hasArticle = !!articleTitle && !!articleHtml
  const press = () => onPress(name, id, sellingState)
  const nameText = (
    <Typography size={12} link={isPressable}>
      {name}
    </Typography>
  )
  const content = (
    <>
      <View style={styles.left}>
        {isPressable ? (
          <Pressable role="link" onPress={press} style={styles.name}>
            {nameText}
          </Pressable>
        ) : (
          <View style={styles.name}>{nameText}</View>
        )}
        {hasArticle && (
          <IconButton
            icon={IconInfo}
            label={`Více o službě: ${name}`}
            size={16}
            color={themeColors['icon-primary']}
            onPress={article.open}
            style={styles.info}
          />
        )}
      </View>
      <Typography size={12} right style={styles.price}>
        {price}
        {points ? ` + ${points}\u00a0b` : null}
      </Typography>
    </>
  )

  return (
    <>
      {isPressable ? (
        // The name alone is the link for a screen reader, which could not reach the icon inside one.
        <Pressable accessible={false} tabIndex={-1} onPress={press} style={styles.row}>
          {content}
        </Pressable>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
      {/* Beside the row: inside it, a press on the text of the article would open the product as well. */}
      {hasArticle && article.isVisible && <ServiceArticle {...article} title={articleTitle} html={articleHtml} />}
    </>
  )
}

type HooksProps = { hooks?: CartItemHook[]; sellingOptions?: SellingOptionGroup[] }

/** The services and extras that come with a line of the basket. */
export const YellowBoxHooks = ({ hooks, sellingOptions, style }: HooksProps & { style?: StyleProp<ViewStyle> }) => {
  const themeColors = useColors()
  const openProduct = useOpenProduct()

  if (!hooks) {
    return null
  }
  return (
    <View
      style={[
        styles.box,
        { borderColor: themeColors['border-yellowbox'], backgroundColor: themeColors['yellowbox-background'] },
        style,
      ]}
    >
      {hooks.map((hook, index) => {
        const name = getBasketHookNameWithCount(hook)
        return name ? (
          <MemoYellowBoxSingleHook
            key={hook.product?.id ?? `${index} ${name}`}
            id={hook.product?.id}
            name={name}
            price={getBasketHookPriceText(hook)}
            points={getBasketHookPoints(hook)}
            sellingState={hook.product?.sellingState}
            onPress={() => hook.product && openProduct(hook.product)}
            isPressable={isBasketHookPressable(hook)}
            {...getBasketHookArticleTitleAndHTML(hook, sellingOptions)}
          />
        ) : null
      })}
    </View>
  )
}

export const BasketItemHooks = ({ hooks, sellingOptions }: HooksProps) =>
  hooks?.length ? <YellowBoxHooks hooks={hooks} sellingOptions={sellingOptions} style={styles.apart} /> : null

const styles = StyleSheet.create({
  box: { borderWidth: 1, paddingVertical: 6, paddingLeft: gap.gap12, minHeight: 40, justifyContent: 'center' },
  apart: { marginVertical: gap.gap8 },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: gap.gap12 },
  left: { flex: 2, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, minHeight: 28, justifyContent: 'center', paddingVertical: gap.gap4 },
  // A finger needs more room than the icon takes.
  info: { margin: -gap.gap8 },
  price: { flex: 1, marginLeft: gap.gap8 },
})
