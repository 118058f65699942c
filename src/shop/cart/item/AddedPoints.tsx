import { Typography, type TypographyProps } from '@/components/texts/Typography'

/** The loyalty points that are paid besides the money, to stand right behind it. They are never torn apart. */
export const AddedPoints = ({ points, ...text }: TypographyProps & { points: number }) => (
  <Typography semibold orange {...text}>
    {` +\u00a0${points}\u00a0b`}
  </Typography>
)
