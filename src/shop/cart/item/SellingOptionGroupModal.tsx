import { StyleSheet, View } from 'react-native'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import { Button } from '@/components/buttons/Button'
import { useButtonRun } from '@/components/buttons/useButtonRun'
import { waitBeforeSuccessCallback } from '@/components/forms/submitting'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Modal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import type { ActionResult } from '@/core/results'
import { getPriceAdvanced } from '@/shop/product/price'
import { AddedPoints } from './AddedPoints'
import { getOptionRows, OptionType, useSelectOption } from './sellingOptionChoice'
import { getSellingOptionIcon } from './sellingOptionIcons'

/** Chooses an option for a basket line. It fails without an id, when nothing is chosen. */
export type ConfirmOption = (optionId: string, reducedMode: boolean) => Promise<ActionResult>

const confirmSafely = async (onConfirm: ConfirmOption, optionId: string, reducedMode: boolean) => {
  try {
    return await onConfirm(optionId, reducedMode)
  } catch (failure) {
    void log.error(`Encountered error when choosing selling option ${optionId}`, failure)
    Popup.show('Nepodařilo se zvolit danou službu.')
    return undefined
  }
}

const OptionRowContent = ({ option, type }: ReturnType<typeof getOptionRows>[number]) => {
  const { price, label, shortLabel } = option
  const isWithPoints = type === OptionType.MONEY_WITH_POINTS

  return (
    <View style={styles.texts}>
      <Typography>{price ? shortLabel || label : label}</Typography>
      {price && type !== OptionType.BASIC && (
        <Typography caption>
          Za{' '}
          <Typography caption semibold>
            {getPriceAdvanced({ price: isWithPoints ? price.priceInMoneyInclVat : price.fullPriceInclVat })}
          </Typography>
          {isWithPoints && <AddedPoints caption points={price.priceInPoints} />}
        </Typography>
      )}
    </View>
  )
}

type SellingOptionGroupModalProps = {
  isVisible: boolean
  close: () => void
  optionGroup: SellingOptionGroup
  onConfirm: ConfirmOption
  canSpendPoints: boolean
}

export const SellingOptionGroupModal = ({
  isVisible,
  close,
  optionGroup,
  onConfirm,
  canSpendPoints,
}: SellingOptionGroupModalProps) => {
  const { selectedRowId, setSelectedOption, getSelectedOption } = useSelectOption(optionGroup)

  const { run: confirm, variant } = useButtonRun(async (showSuccess) => {
    const { id, reducedMode } = getSelectedOption()
    const result = await confirmSafely(onConfirm, id, reducedMode)
    if (!result?.ok) {
      // After a lost answer the service may be chosen all the same. An empty error is for a customer who has left.
      if (result?.error !== POPUP.networkError && result?.error !== '') {
        Popup.show('Nepodařilo se zvolit danou službu. Zkuste to prosím znovu')
      }
      return
    }
    showSuccess()
    await waitBeforeSuccessCallback(true)
    close()
  })

  return (
    <Modal isVisible={isVisible} close={close} title={optionGroup.label} oneLineTitle={false}>
      <SelectBoxItem
        items={getOptionRows(optionGroup.options, canSpendPoints).map((row) => ({
          id: row.id,
          Icon: getSellingOptionIcon(optionGroup.type),
          children: <OptionRowContent {...row} />,
        }))}
        selectedId={selectedRowId}
        onChange={setSelectedOption}
        focusSelected
      />
      <Button variant={variant} enabledSuccessPressed={false} onPress={() => void confirm()}>
        Potvrdit
      </Button>
    </Modal>
  )
}

const styles = StyleSheet.create({ texts: { flex: 1 } })
