import { z } from 'zod'
import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ConfigurationGroup } from '@/api/records/productDetail'
import { Message, PossibleValidationErrors, prepareTestPossibleError, REQUIRED_ERROR } from '@/components/inputs/forms'
import { PromiseStatus, type StatusResult } from '@/core/results'

export const CreateAppleConfigurationFormSchema = z.object({
  email: z
    .string()
    .max(75, 'Přilíš dlouhé, maximum je 75 znaků')
    .min(1, REQUIRED_ERROR)
    .superRefine(prepareTestPossibleError(PossibleValidationErrors.email)),
  phone: z.string().min(1, Message.required).superRefine(prepareTestPossibleError(PossibleValidationErrors.telephone)),
})

export type InquiryContact = z.infer<typeof CreateAppleConfigurationFormSchema>

const findSelected = ({ groupProducts }: ConfigurationGroup) => {
  const selected = groupProducts.find((option) => option.selected)
  if (!selected) {
    throw new Error()
  }
  return selected
}

/** Asks the shop what a configuration built to order would cost. */
export const sendAssemblyRequest = async (
  productId: string,
  contact: InquiryContact,
  configuration: ConfigurationGroup[],
): Promise<StatusResult> => {
  try {
    await makeRequest(REQUEST_API.CREATE_ASSEMBLY_REQUEST(productId, contact, configuration.map(findSelected)))
  } catch (failure) {
    return { status: PromiseStatus.FAIL, error: getRequestErrorMessage(failure, 'Nepodařilo se odeslat poptávku.') }
  }
  return { status: PromiseStatus.SUCCESS }
}
