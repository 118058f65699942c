import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { isDefined } from '@/core/presence'
import { capitalize, hasString } from '@/core/texts'
import { useColors } from '@/theme/useColors'
import { PriceTypography } from './PriceTypography'

type DeliveryItemTitleProps = { title: string; price?: number; availability?: string; style?: StyleProp<ViewStyle> }

export const DeliveryItemTitle = ({ title, price, availability, style }: DeliveryItemTitleProps) => {
  const themeColors = useColors()
  const isToday = !!availability && hasString(availability, 'dnes')
  return (
    <View style={style}>
      <Typography>{title}</Typography>
      <Typography>
        {isDefined(price) && <PriceTypography price={price} shouldAddComma={!!availability} />}
        {availability && (
          <Typography semibold={isToday} color={isToday ? themeColors['text-availability-positive'] : undefined}>
            {capitalize(availability)}
          </Typography>
        )}
      </Typography>
    </View>
  )
}
