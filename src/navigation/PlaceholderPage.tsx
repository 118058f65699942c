import { View } from 'react-native'
import { Template } from '@/components/Template'
import { Typography } from '@/components/Typography'

/** Stands on every route whose own page is still to come. */
export const PlaceholderPage = ({ route }: { route: { name: string } }) => (
  <Template padding>
    <View testID={`testIDPlaceholder-${route.name}`}>
      <Typography header bold>
        Připravujeme
      </Typography>
      <Typography>Tato část aplikace bude brzy k dispozici.</Typography>
    </View>
  </Template>
)
