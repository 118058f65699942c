import { z } from 'zod'
import type { ProductListVisibility } from '@/api/records/userList'
import { REQUIRED_ERROR } from '@/components/forms/forms'

export const CreateUserProductListSchema = z.object({
  title: z.string().max(40, 'Přilíš dlouhé, maximum je 40 znaků').min(1, REQUIRED_ERROR),
  commentary: z.string(),
  visibility: z.custom<ProductListVisibility>(),
})

export type ProductListValues = z.infer<typeof CreateUserProductListSchema>

export const InitialUserListValues: ProductListValues = { title: '', commentary: '', visibility: 'PRIVATE' }
