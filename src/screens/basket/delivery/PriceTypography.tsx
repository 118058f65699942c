import { Typography, type TypographyProps } from '@/components/texts/Typography'
import { capitalize } from '@/core/texts'
import { getPriceAdvanced } from '@/shop/product/price'
import { useColors } from '@/theme/useColors'

type PriceTypographyProps = Omit<TypographyProps, 'children'> & {
  price?: number
  /** The part of the price that is paid with loyalty points. */
  points?: number
  /** Another text follows on the same line. */
  shouldAddComma?: boolean
}

/** Every price of the checkout. */
export const PriceTypography = ({ price, points = 0, shouldAddComma, color, ...text }: PriceTypographyProps) => {
  const themeColors = useColors()
  return (
    <Typography {...text} color={price === 0 ? themeColors['text-availability-positive'] : color}>
      {capitalize(getPriceAdvanced({ price }) ?? '')}
      {shouldAddComma && ', '}
      {points > 0 && (
        <>
          {' + '}
          <Typography orange semibold>
            {`${points}\u00a0b`}
          </Typography>
        </>
      )}
    </Typography>
  )
}
