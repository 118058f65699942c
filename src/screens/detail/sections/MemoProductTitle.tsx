import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { gap } from '@/theme/tokens'
import type { SectionProps } from '../page/section'

/** The product's name. A press copies it. */
export const MemoProductTitle = ({ detail: { product } }: SectionProps) => (
  <Typography
    header
    bold
    role="heading"
    marginBottom={gap.gap18}
    onPress={() => copyText(product.name, 'Název produktu zkopírován')}
    testID="testIDProductDetailProductName"
  >
    {product.name}
  </Typography>
)
