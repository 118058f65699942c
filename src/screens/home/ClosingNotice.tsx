import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { gap } from '@/theme/tokens'

/** Stands in place of the shop that has moved to the web. */
export const ClosingNotice = ({ url }: { url: string }) => {
  const { openLink } = useInAppBrowser()
  return (
    <Template fullscreen scrollable={false}>
      <View style={styles.emptyPageContainer}>
        <Typography center>Vývoj mobilní aplikace byl ukončen.</Typography>
        <Pressable role="link" onPress={() => openLink(url)} style={styles.link}>
          <Typography center link>
            Prosím, přejděte na web.
          </Typography>
        </Pressable>
      </View>
    </Template>
  )
}

const styles = StyleSheet.create({
  emptyPageContainer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: gap.gap24 },
  link: { padding: gap.gap12 },
})
