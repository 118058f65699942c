import { View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { HTMLContent, htmlConfig } from '@/components/texts/html'
import { Typography } from '@/components/texts/Typography'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'
import { gap } from '@/theme/tokens'
import { sectionStyles } from './sectionStyles'

const CONFIG = {
  ...htmlConfig,
  tagsStyles: { ...htmlConfig.tagsStyles, p: { ...htmlConfig.tagsStyles.p, marginTop: 0, marginBottom: 0 } },
}

export const NextStepsSection = ({ nextSteps }: Pick<ThankYouParams, 'nextSteps'>) => (
  <View style={[sectionStyles.section, { gap: gap.gap8 }]}>
    <Typography bold role="heading">
      Co bude následovat?
    </Typography>
    {getRecords(nextSteps).map((html) => (
      <HTMLContent key={html} html={html} config={CONFIG} linkToken="html-a" />
    ))}
  </View>
)
