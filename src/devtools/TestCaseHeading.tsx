import { StyleSheet, View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const TestCaseHeading = ({ title }: { title: string }) => {
  const borderColor = useColors()['border-productTile']
  return (
    <View style={[styles.heading, { borderColor }]}>
      <Typography small role="heading" numberOfLines={1}>
        {title}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { height: 50, borderBottomWidth: 1, paddingHorizontal: gap.gap12, paddingTop: 24 },
})
