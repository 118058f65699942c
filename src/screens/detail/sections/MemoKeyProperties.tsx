import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Spacer } from '@/components/layout/Spacer'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { openURL } from '@/core/links'
import { isDefined } from '@/core/presence'
import { gap } from '@/theme/tokens'
import type { SectionProps } from '../page/section'
import { SectionLink } from './parts/ProductDetailSection'

/** The shop's and the maker's codes of the product, and its page on the web. */
export const MemoKeyProperties = ({ detail }: SectionProps) => {
  const { category, manufacturerCode, productCode, shareUrl } = detail.product

  return (
    <View style={styles.properties}>
      <Typography caption>{category}</Typography>
      {isDefined(manufacturerCode) && <Typography caption>Kód výrobce: {manufacturerCode}</Typography>}
      <View style={styles.code}>
        <Typography caption>Náš kód: </Typography>
        <Pressable role="button" hitSlop={12} onPress={() => copyText(productCode)}>
          <Typography caption>{productCode}</Typography>
        </Pressable>
      </View>
      {!!shareUrl && <SectionLink title="Zobrazit detail produktu v prohlížeči" onPress={() => openURL(shareUrl)} />}
      <Spacer />
    </View>
  )
}

const styles = StyleSheet.create({ properties: { marginTop: gap.gap8 }, code: { flexDirection: 'row' } })
