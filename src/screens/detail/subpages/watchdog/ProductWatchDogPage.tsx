import { zodResolver } from '@hookform/resolvers/zod'
import { useState } from 'react'
import { useForm } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { PriceWatchdogForm } from '@/api/records/watchdog'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { type FormFields, FormSelect, FormTextArea, FormTextInput, useFormFields } from '@/components/forms/formFields'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Template } from '@/components/page/Template'
import { useLeaving } from '@/components/page/useLeaving'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { isProductSaleAble } from '@/shop/product/isProductSaleAble'
import { gap } from '@/theme/tokens'
import { useWatchdog } from './useWatchdog'
import { BalanceItems, PeriodItems, PRICE_FORM } from './watchdogForm'

export const ProductWatchDogPage = ({ route }: ScreenProps<'RootProductWatchDog'>) => {
  const { productId, sellingState } = route.params
  const leave = useLeaving()

  return (
    <Template fullscreen padding>
      {isProductSaleAble(sellingState) ? (
        <SellingContent stockItemId={productId} onCreated={leave} />
      ) : (
        <NonSellingContent stockItemId={productId} />
      )}
    </Template>
  )
}

const NonSellingContent = ({ stockItemId }: { stockItemId: string }) => {
  const form = useForm({ defaultValues: { NOTE: '' } })
  const fields = useFormFields(form)
  const { create, variant } = useWatchdog(stockItemId)
  const send = form.handleSubmit(({ NOTE }) => create(REQUEST_API.CREATE_AVAILABILITY_WATCHDOG(stockItemId, NOTE)))

  return (
    <>
      <FormTextArea fields={fields} name="NOTE" label="Poznámka" />
      <CreateButton variant={variant} onPress={send} />
    </>
  )
}

const PRICE_WATCHDOG = { id: 'priceForm', title: 'Ceny' }
const selectBoxItems = [PRICE_WATCHDOG, { id: 'availabilityForm', title: 'Dostupnosti' }]

const initialValues: PriceWatchdogForm = { NOTE: '', PRICE: '', PERIOD: 'ONE_TIME', BALANCE: 'PRICE_CHANGE' }
const PRICE_RULES = zodResolver(PRICE_FORM, undefined, { raw: true })

const SellingContent = ({ stockItemId, onCreated }: { stockItemId: string; onCreated: () => void }) => {
  const [selectedId, setSelectedId] = useState(PRICE_WATCHDOG.id)
  const isPriceForm = selectedId === PRICE_WATCHDOG.id
  const form = useForm({ defaultValues: initialValues, resolver: isPriceForm ? PRICE_RULES : undefined })
  const fields = useFormFields(form)
  const { create, variant } = useWatchdog(stockItemId, onCreated)

  const send = form.handleSubmit((values) =>
    create(
      isPriceForm
        ? REQUEST_API.CREATE_PRICE_WATCHDOG(stockItemId, values)
        : REQUEST_API.CREATE_AVAILABILITY_WATCHDOG(stockItemId, values.NOTE),
    ),
  )

  return (
    <>
      <Typography size={15}>Chci posílat oznámení o změně:</Typography>
      <SelectBoxItem items={selectBoxItems} selectedId={selectedId} onChange={setSelectedId} />
      {isPriceForm && <PriceForm fields={fields} />}
      <Typography size={15} marginTop={gap.gap4} marginBottom={gap.gap8}>
        Oznámení zašlete:
      </Typography>
      <FormSelect fields={fields} name="PERIOD" items={PeriodItems} />
      <FormTextArea fields={fields} name="NOTE" label="Poznámka" />
      <CreateButton variant={variant} onPress={send} />
    </>
  )
}

const PriceForm = ({ fields }: { fields: FormFields<PriceWatchdogForm> }) => (
  <>
    <FormSelect fields={fields} name="BALANCE" items={BalanceItems} />
    <FormTextInput fields={fields} name="PRICE" label="Kč vč. DPH *" keyboardType="numeric" />
  </>
)

const CreateButton = ({ variant, onPress }: { variant: ButtonVariant; onPress: () => void }) => (
  <>
    <View style={styles.space} />
    <Button variant={variant} enabledSuccessPressed={false} onPress={onPress} style={styles.button}>
      {variant === ButtonVariant.SUCCESS ? 'Uloženo' : 'Nastavit'}
    </Button>
  </>
)

const styles = StyleSheet.create({
  space: { flexGrow: 1 },
  button: { marginTop: gap.gap16, marginBottom: 10 },
})
