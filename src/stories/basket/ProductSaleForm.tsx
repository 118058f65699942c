import { zodResolver } from '@hookform/resolvers/zod'
import { useForm } from 'react-hook-form'
import { z } from 'zod'
import { Button } from '@/components/buttons/Button'
import { FormTextInput, useFormFields } from '@/components/forms/formFields'
import { REQUIRED_ERROR } from '@/components/forms/forms'
import { getAddButtonVariantAndText } from '@/components/forms/submitting'
import { Modal } from '@/components/notices/Modal'

export const Fields = { VOUCHERCODE: 'VoucherCode' } as const

export const CreateDiscountVoucherSchema = z.object({ [Fields.VOUCHERCODE]: z.string().min(1, REQUIRED_ERROR) })
export type DiscountVoucherValues = z.infer<typeof CreateDiscountVoucherSchema>

export const InitialCreateDiscountVoucherValues: DiscountVoucherValues = { [Fields.VOUCHERCODE]: '' }

type ProductSaleFormProps = {
  close: () => void
  isVisible: boolean
  onSubmit: (values: DiscountVoucherValues) => unknown
}

/** The code of a voucher, asked for in a dialog. */
export const ProductSaleForm = ({ close, isVisible, onSubmit }: ProductSaleFormProps) => {
  const form = useForm({
    defaultValues: InitialCreateDiscountVoucherValues,
    resolver: zodResolver(CreateDiscountVoucherSchema),
  })
  const fields = useFormFields(form)
  const { isSubmitSuccessful, isSubmitting } = form.formState
  const [variant, text] = getAddButtonVariantAndText(isSubmitSuccessful, isSubmitting)

  return (
    <Modal isVisible={isVisible} close={close} title="Dárkový nebo slevový poukaz" oneLineTitle={false}>
      <FormTextInput fields={fields} name={Fields.VOUCHERCODE} label="Slevový nebo dárkový poukaz" />
      <Button variant={variant} enabledSuccessPressed={false} onPress={() => void form.handleSubmit(onSubmit)()}>
        {text}
      </Button>
    </Modal>
  )
}
