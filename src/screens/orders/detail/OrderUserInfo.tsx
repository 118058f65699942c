import type { OrderRecord } from '@/api/records/order'
import { Spacer } from '@/components/layout/Spacer'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'

export const OrderUserInfo = ({ order }: { order: OrderRecord }) => {
  const { firstName, lastName, telephone, email, street, zipCode, city } = order
  return (
    <>
      <Typography header bold role="heading" marginBottom={gap.gap8}>
        Dodací údaje
      </Typography>
      {firstName && lastName ? <Typography>{`${firstName} ${lastName}`}</Typography> : null}
      {telephone ? <Typography>{`Tel.: ${telephone}`}</Typography> : null}
      {email ? <Typography>{`E-mail: ${email}`}</Typography> : null}
      <Spacer />
      {street ? <Typography>{street}</Typography> : null}
      {zipCode && city ? <Typography>{`${zipCode} ${city}`}</Typography> : null}
    </>
  )
}
