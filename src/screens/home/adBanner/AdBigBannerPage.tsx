import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { EditableFullscreenBannerConfig } from '@/api/records/config'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { IconWhiteRyxLogo } from '@/components/icons/logos'
import { GradientBackground } from '@/components/page/GradientBackground'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { useWebConfigDataSimple } from '@/data/webConfig'
import type { ScreenProps } from '@/navigation/routes'
import { type BannerTarget, useTavoroLinkButton } from '@/shop/promotions/links'
import { useParsedData } from '@/shop/promotions/parsedData'
import { TavoroSmallBannerText } from '@/shop/promotions/TavoroSmallBannerText'
import { useUpdateAdBanner } from '@/state/customer/webConfigHooks'
import { colors, gap, sizes } from '@/theme/tokens'

type LinkButtonProps = { text: string; url: BannerTarget; promoId?: string; promoName?: string }

const AdBigBannerLinkButton = (link: LinkButtonProps) => {
  const { text, onPress } = useTavoroLinkButton({ ...link, variant: 'HP' })
  return (
    <Pressable role="link" onPress={onPress} style={styles.link}>
      <Typography center link>
        {text}
      </Typography>
    </Pressable>
  )
}

type ContentProps = { banner: Partial<EditableFullscreenBannerConfig>; onClose: () => void }

const AdBigBannerContent = ({ banner, onClose }: ContentProps) => {
  const { title1, title2, text1, text2, code, LinkText, buttonUrl, promoId, promoName } = banner
  return (
    <>
      <GradientBackground startingColor={colors.tavoro.red} endingColor={colors.tavoro.orange} style={styles.picture}>
        <View>
          <IconWhiteRyxLogo size={200} />
        </View>
      </GradientBackground>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
        <View style={styles.title}>
          <Typography h1 bold center role="heading">
            {title1}
            {'\n'}
            <Typography h1 bold color={colors.tavoro.main}>
              {title2}
            </Typography>
          </Typography>
        </View>
        {!!text1 && (
          <Typography header center>
            {text1}
          </Typography>
        )}
        {!!text2 && <TavoroSmallBannerText text={text2} code={code} size={sizes.header} />}
      </ScrollView>
      <View style={styles.buttons}>
        <Button onPress={onClose}>Zavřít</Button>
        {!!buttonUrl && !!LinkText && (
          <AdBigBannerLinkButton text={LinkText} url={buttonUrl} promoId={promoId} promoName={promoName} />
        )}
      </View>
    </>
  )
}

/**
 * A partner's promotion over the whole screen. Once seen, it comes back only after the time that its own configuration
 * sets.
 */
export const AdBigBannerPage = ({ navigation }: ScreenProps<'AdBanner'>) => {
  const { data, isLoading } = useWebConfigDataSimple()
  const banner = useParsedData<EditableFullscreenBannerConfig>(data?.['androidConfiguration.editableFullscreenBanner'])
  useUpdateAdBanner(banner ?? undefined)
  const isMissing = !banner && !isLoading

  useEffect(() => {
    if (isMissing && navigation.isFocused()) {
      navigation.goBack()
    }
  }, [isMissing, navigation])

  return (
    <Template fullscreen scrollable={false} animate={false}>
      {banner && <AdBigBannerContent banner={banner} onClose={navigation.goBack} />}
    </Template>
  )
}

const styles = StyleSheet.create({
  picture: { flex: 4, alignItems: 'center', justifyContent: 'center' },
  scroll: { flexGrow: 5, flexBasis: 0 },
  texts: { paddingHorizontal: gap.gap28 },
  title: {
    paddingTop: gap.gap20,
    paddingBottom: gap.gap16,
    marginBottom: gap.gap32,
    borderBottomWidth: 2,
    borderColor: colors.tavoro.main,
  },
  buttons: { gap: gap.gap16, padding: gap.gap12, paddingBottom: gap.gap16 },
  link: { paddingVertical: gap.gap4 },
})
