import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { EnvType } from '@/core/environments'
import { openURL } from '@/core/links'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { useEnvironmentType } from '@/state/session/environmentHooks'
import { gap } from '@/theme/tokens'
import type { SectionProps } from '../page/section'
import { ProductDetailSection, SectionLink } from './parts/ProductDetailSection'

/**
 * The slash keeps the file on the shop's host, whatever the path begins with. A developer's own server has no files.
 */
export const openAttachment = (path: string, type: EnvType) =>
  type === EnvType.DEBUG ? undefined : openURL(`${BUILD_SETTINGS.hosts[type]}/${path.replace(/^\//, '')}`)

/** Manuals and other files. */
export const MemoProductDetailAttachments = ({ detail }: SectionProps) => {
  const environment = useEnvironmentType()

  return (
    <ProductDetailSection title="Soubory ke stažení">
      <View style={styles.files}>
        {getRecords(detail.product.attachments).map(({ id, title, url }) => (
          <SectionLink key={id} title={title} onPress={() => openAttachment(url, environment)} />
        ))}
      </View>
    </ProductDetailSection>
  )
}

// The links have room around them for a finger.
const styles = StyleSheet.create({ files: { marginTop: -gap.gap12 } })
