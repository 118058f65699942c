import { getRecords } from '@/api/getRecords'
import { Template } from '@/components/page/Template'
import { HTMLContent, htmlConfig } from '@/components/texts/html'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import type { ScreenProps } from '@/navigation/routes'
import { getInfoboxHtml, prepareDescription } from './descriptionHtml'

const { p, h3, ul } = htmlConfig.tagsStyles
const BOX_CONFIG: typeof htmlConfig = {
  ...htmlConfig,
  tagsStyles: {
    ...htmlConfig.tagsStyles,
    h3: { ...h3, marginTop: 0 },
    p: { ...p, marginTop: 0, marginBottom: 10 },
    ul: { ...ul, marginTop: 0 },
  },
}
/** A description is written for a wide page: its own styles would break a narrow one. */
const DESCRIPTION_CONFIG = { ...BOX_CONFIG, enableCSSInlineProcessing: false }

export const Description = ({ route }: ScreenProps<'RootProductDetailDesc'>) => {
  const { description, underDescriptionInfoboxes } = route.params
  const links = { onLinkPress: useInAppBrowser().openLink, linkToken: 'html-a' } as const

  return (
    <Template fullscreen padding>
      <HTMLContent html={prepareDescription(description)} config={DESCRIPTION_CONFIG} {...links} />
      {getRecords(underDescriptionInfoboxes).map((box) => (
        <HTMLContent key={box.id} html={getInfoboxHtml(box)} config={BOX_CONFIG} {...links} />
      ))}
    </Template>
  )
}
