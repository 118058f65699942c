import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { TechSpecGroup } from '@/api/records/productDetail'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { WarrantyNote } from '../sections/WarrantyNote'

export const ProductDetailTechSpecPage = ({ route }: ScreenProps<'RootProductDetailTechSpec'>) => {
  const { techSpec, warrantyNote } = route.params
  return (
    <Template fullscreen padding>
      {getRecords(techSpec).map((group, index) => (
        <ParameterGroup key={group.name} group={group} isFirst={index === 0} />
      ))}
      {warrantyNote ? <WarrantyNote warrantyNote={warrantyNote} style={styles.warranty} /> : null}
    </Template>
  )
}

const ParameterGroup = ({ group: { name, items }, isFirst }: { group: TechSpecGroup; isFirst: boolean }) => {
  const table = useColors()
  return (
    <View style={styles.group}>
      <Typography bold role="heading" marginTop={isFirst ? 0 : 15} marginBottom={gap.gap4}>
        {name}
      </Typography>
      {getRecords(items).map((item) => (
        <View key={item.name} style={[styles.row, { borderColor: table['border-reviews-form'] }]}>
          <Typography color={table['text-params']} style={styles.name}>
            {item.name}:
          </Typography>
          <Typography selectable style={styles.value}>
            {item.value}
          </Typography>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { marginBottom: 10 },
  row: { flexDirection: 'row', borderBottomWidth: 1 },
  name: { width: '60%', padding: 5, paddingLeft: 0 },
  value: { width: '40%', padding: 5 },
  warranty: { marginTop: gap.gap4 },
})
