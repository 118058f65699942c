import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import { GRAY_RIGHT_ARROW_ICON, ListItem } from '@/components/lists/ListItem'
import { useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { useSharedData } from '@/data/reading/useApi'
import { getPriceAdvanced } from '@/shop/product/price'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { AddedPoints } from './AddedPoints'
import { type ConfirmOption, SellingOptionGroupModal } from './SellingOptionGroupModal'
import { getSellingOptionIcon } from './sellingOptionIcons'

export const MemoBasketItemOptionTitle = ({ isDefault, label }: { isDefault: boolean; label?: string }) => (
  <Typography color={useColors()[isDefault ? 'text-note' : 'text-ProductDetailPriceAndCta-AdditionalInfo']}>
    {label ?? ''}
  </Typography>
)

type OptionTextProps = {
  label: string
  points?: number
  isNotFree: boolean
  priceText: string | null
  isDefault: boolean
}

export const MemoBasketItemOptionText = ({ label, points, isNotFree, priceText, isDefault }: OptionTextProps) =>
  isDefault ? null : (
    <Typography size={12}>
      {`${label}${isNotFree ? ' za ' : ' '}${priceText}`}
      {!!points && <AddedPoints size={12} points={points} />}
    </Typography>
  )

type GroupRowProps = { group: SellingOptionGroup; onConfirm: ConfirmOption; canSpendPoints: boolean }

const GroupRow = ({ group, onConfirm, canSpendPoints }: GroupRowProps) => {
  const themeColors = useColors()
  const dialog = useModal()
  const Icon = getSellingOptionIcon(group.type)
  const option = group.options.find(({ chosen }) => chosen)
  if (!option) {
    return null
  }
  const { price, chosenReducedMode, shortLabel, label } = option
  const amount = chosenReducedMode ? price?.priceInMoneyInclVat : price?.fullPriceInclVat

  return (
    <>
      <ListItem
        bordered
        withLeftMargin={false}
        withHorizontalPadding
        icon={GRAY_RIGHT_ARROW_ICON}
        onPress={dialog.open}
        style={styles.row}
        testID="testIDBasketItemSellingOption"
      >
        <Icon size={16} color={themeColors['icon-primary']} />
        <View style={styles.texts}>
          <MemoBasketItemOptionTitle isDefault={!price} label={group.label} />
          <MemoBasketItemOptionText
            label={shortLabel || label}
            points={chosenReducedMode ? price?.priceInPoints : undefined}
            isNotFree={!!amount && amount > 0}
            priceText={getPriceAdvanced({ price: amount })}
            isDefault={!price}
          />
        </View>
      </ListItem>
      <SellingOptionGroupModal
        isVisible={dialog.isVisible}
        close={dialog.close}
        optionGroup={group}
        onConfirm={onConfirm}
        canSpendPoints={canSpendPoints}
      />
    </>
  )
}

type BasketItemSellingOptionsProps = { sellingOptionGroups: SellingOptionGroup[]; onConfirm: ConfirmOption }

/** The services that can be bought with a line of the basket, each with what is chosen of it. */
export const BasketItemSellingOptions = ({ sellingOptionGroups, onConfirm }: BasketItemSellingOptionsProps) => {
  const canSpendPoints = !!useSharedData(CACHED_API.USER, useIsLoggedIn())?.canSpendPoints

  return sellingOptionGroups
    .filter(({ id }) => id !== 'buy-mode')
    .map((group) => <GroupRow key={group.id} group={group} onConfirm={onConfirm} canSpendPoints={canSpendPoints} />)
}

const styles = StyleSheet.create({
  row: { marginTop: gap.gap8, paddingVertical: gap.gap8 },
  texts: { flex: 1, marginHorizontal: gap.gap12 },
})
