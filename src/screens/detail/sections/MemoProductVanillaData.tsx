import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { VanillaItem } from '@/api/records/productDetail'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { Typography } from '@/components/texts/Typography'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useChosenVanillaItems } from '../page/configuration'
import type { SectionProps } from '../page/section'
import { Choice, ChoiceField } from './parts/choices'

type MemoModalSelectBoxLineProps = {
  item: VanillaItem
  /** The difference from the price of the chosen part. */
  price: number
  isChosen: boolean
  isLast: boolean
  iconSvgUri: string
  onPress: () => void
}

const MemoModalSelectBoxLine = ({
  item,
  price,
  isChosen,
  isLast,
  iconSvgUri,
  onPress,
}: MemoModalSelectBoxLineProps) => {
  const colors = useColors()

  return (
    <Choice
      isChosen={isChosen}
      onPress={onPress}
      style={[
        { borderColor: colors['border-tertiary'], borderBottomWidth: isLast ? 0 : 1 },
        isChosen && { backgroundColor: colors['background-select-box'] },
      ]}
    >
      <ImageWithLoader source={{ uri: iconSvgUri }} width={20} height={20} svgFillColor={colors['icon-secondary']} />
      <Typography h4 numberOfLines={3} style={styles.itemTitle}>
        {item.title}
      </Typography>
      <Typography h3 color={colors[price < 0 ? 'text-error' : 'text-primary']}>
        {getPriceAdvanced({ price, withPlusMinus: true, zeroResult: 'NUMBER' })}
      </Typography>
    </Choice>
  )
}

type SelectBoxWithModalProps = {
  groupTitle: string
  items: VanillaItem[]
  iconSvgUri: string
  chosenItemId?: string
  onChoose: (stockItemId: string) => void
}

const SelectBoxWithModal = ({ groupTitle, items, iconSvgUri, chosenItemId, onChoose }: SelectBoxWithModalProps) => {
  const colors = useColors()
  const chosenItem = items.find(({ stockItemId }) => stockItemId === chosenItemId)

  const renderItems = (close: () => void) =>
    items.map((item, index) => (
      <MemoModalSelectBoxLine
        key={item.stockItemId}
        item={item}
        price={item.price - (chosenItem?.price ?? 0)}
        isChosen={item === chosenItem}
        isLast={index === items.length - 1}
        iconSvgUri={iconSvgUri}
        onPress={() => {
          onChoose(item.stockItemId)
          close()
        }}
      />
    ))

  return (
    <ChoiceField
      dialogTitle={groupTitle}
      renderChoices={renderItems}
      style={[styles.field, { borderColor: colors['form-border'], backgroundColor: colors['form-input-background'] }]}
    >
      <ImageWithLoader source={{ uri: iconSvgUri }} width={18} height={18} svgFillColor={colors['icon-quaternary']} />
      <View style={styles.texts}>
        <Typography h4 color={colors['text-quinary']}>
          {groupTitle}
        </Typography>
        <Typography h3 numberOfLines={1}>
          {chosenItem?.title}
        </Typography>
      </View>
    </ChoiceField>
  )
}

/** The parts of an assembled product, one field for each group. */
export const MemoProductVanillaData = ({ detail }: SectionProps) => {
  const { chosenVanillaItems, setChosenVanillaItem } = useChosenVanillaItems()

  return getRecords(detail.product.vanillaData?.vanillaGroup).map(({ groupId, title, pictureUrl, items }) => (
    <SelectBoxWithModal
      key={groupId}
      groupTitle={title}
      items={getRecords(items)}
      iconSvgUri={pictureUrl}
      // One item of a group can stand for "no part". Its id is empty.
      chosenItemId={chosenVanillaItems.find((chosen) => chosen.groupId === groupId)?.stockItemId ?? ''}
      onChoose={(stockItemId) => setChosenVanillaItem(stockItemId, groupId)}
    />
  ))
}

const styles = StyleSheet.create({
  field: { height: 52, borderWidth: 1, borderRadius: 3, marginBottom: gap.gap8, paddingHorizontal: gap.gap12 },
  texts: { flex: 1, marginHorizontal: gap.gap12 },
  itemTitle: { flex: 1, marginHorizontal: gap.gap12 },
})
