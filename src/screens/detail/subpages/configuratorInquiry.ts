import { z } from 'zod'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ConfigurationGroup } from '@/api/records/productDetail'
import { trySending } from '@/api/trySending'
import { Message, PossibleValidationErrors, prepareTestPossibleError, REQUIRED_ERROR } from '@/components/forms/forms'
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

const PROBLEM = 'Nepodařilo se odeslat poptávku.'

/** Asks the shop what a configuration built to order would cost. */
export const sendAssemblyRequest = async (
  productId: string,
  contact: InquiryContact,
  configuration: ConfigurationGroup[],
): Promise<StatusResult> => {
  const selected = configuration.flatMap(({ groupProducts }) => groupProducts.find((option) => option.selected) ?? [])
  return selected.length < configuration.length
    ? { status: PromiseStatus.FAIL, error: PROBLEM }
    : trySending(REQUEST_API.CREATE_ASSEMBLY_REQUEST(productId, contact, selected), PROBLEM)
}
