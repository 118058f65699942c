import { EXTERNAL_ICON, ListItem } from '@/components/lists/ListItem'
import { Template } from '@/components/page/Template'
import { openURL } from '@/core/links'

/** Written by `scripts/writeLicences.js` when the application is built. */
const LICENSES: { name: string; versionNumber: string; url: string }[] = require('./licences.json')

export const LicensesPage = () => (
  <Template padding fullscreen>
    {LICENSES.map(({ name, versionNumber, url }) => (
      <ListItem
        key={name}
        bottomBorder
        withLeftMargin={false}
        icon={EXTERNAL_ICON}
        iconTitle={{ title: name, subTitle: versionNumber }}
        onPress={() => openURL(url)}
      />
    ))}
  </Template>
)
