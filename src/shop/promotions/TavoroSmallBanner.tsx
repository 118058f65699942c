import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EditableSmallBannerConfig } from '@/api/records/config'
import { Button } from '@/components/buttons/Button'
import { RecordBoundary } from '@/components/page/boundaries'
import { GradientBackground } from '@/components/page/GradientBackground'
import { Typography } from '@/components/texts/Typography'
import { getShopTime } from '@/core/shopTime'
import { onScreenReturn } from '@/data/reading/screenPresence'
import { useWebConfigDataSimple } from '@/data/webConfig'
import { TAVORO_ENABLED_VALUES } from '@/state/customer/createWebConfigStateSlice'
import { border, colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { type BannerLink, useTavoroLinkButton } from './links'
import { useParsedData } from './parsedData'
import { TavoroSmallBannerText } from './TavoroSmallBannerText'

const checkIsVisible = (start?: number, end?: number, templateId?: string) => {
  const now = getShopTime()
  return (
    !!start &&
    !!end &&
    start < end &&
    start <= now &&
    now <= end &&
    TAVORO_ENABLED_VALUES.EDITABLE_BANNER_TEMPLATE_ID_LIST.includes(templateId ?? '')
  )
}

/** Decided when the banner is first drawn: it neither comes nor goes under the customer's eyes. */
export const useIsBannerVisible = (start?: number, end?: number, templateId?: string) =>
  useMemo(() => checkIsVisible(start, end, templateId), [start, end, templateId])

const TavoroSmallBannerButton = (link: BannerLink) => {
  const backgroundColor = useColors()['background-homepage-carousel-small-button']
  const { onPress, text } = useTavoroLinkButton(link)
  return (
    <Button status="BANNER_OUTLINED" onPress={onPress} style={[styles.button, { backgroundColor }]}>
      {text}
    </Button>
  )
}

type Placement = Pick<BannerLink, 'variant' | 'seoTitle' | 'mainCategorySeoTitle'>

/** A partner's promotion as a coloured card. Nothing outside its validity. */
export const TavoroSmallBanner = ({
  banner,
  ...placement
}: Placement & { banner: Partial<EditableSmallBannerConfig> }) => {
  const { title, text, code, buttonText, buttonUrl } = banner
  const isVisible = useIsBannerVisible(banner.validFrom, banner.validTo, banner.templateId)

  return isVisible && title && text ? (
    <View style={styles.banner} testID="testIDTavoroBanner">
      <GradientBackground startingColor={colors.tavoro.red} endingColor={colors.tavoro.orange} style={styles.card}>
        <Typography h2 bold center white numberOfLines={1}>
          {title}
        </Typography>
        <TavoroSmallBannerText text={text} code={code} isOnlyWhiteText />
        {!!buttonUrl && buttonText !== undefined && buttonText !== null && (
          <TavoroSmallBannerButton {...banner} {...placement} text={buttonText} url={buttonUrl} />
        )}
      </GradientBackground>
    </View>
  ) : null
}

/** On the home page the button leads where the configuration says, never to a search. */
export const TavoroSmallBannerContainer = ({
  parsedEditableBanner,
}: {
  parsedEditableBanner: EditableSmallBannerConfig | null
}) =>
  parsedEditableBanner && (
    <RecordBoundary>
      <TavoroSmallBanner banner={{ ...parsedEditableBanner, betterCategoryLink: false }} variant="HP" />
    </RecordBoundary>
  )

/** For listings. A configuration that arrives later must not push the products down, so it waits for the next visit. */
export const TavoroSmallBannerWithData = (placement: Placement) => {
  const config = useWebConfigDataSimple().data
  const navigation = useContext(NavigationContext)
  const [isInTime, setIsInTime] = useState(!!config)
  const look = useEffectEvent(() => setIsInTime(!!config))
  useEffect(() => onScreenReturn(navigation, () => look()), [navigation])
  const banner = useParsedData<EditableSmallBannerConfig>(config?.['androidConfiguration.editableBanner'])

  return (
    isInTime &&
    banner && (
      <RecordBoundary>
        <TavoroSmallBanner banner={banner} {...placement} />
      </RecordBoundary>
    )
  )
}

const styles = StyleSheet.create({
  banner: {
    width: '100%',
    minHeight: 160,
    paddingHorizontal: sizes.screenHorizontalPadding,
    paddingVertical: gap.gap8,
  },
  card: {
    flexGrow: 1,
    justifyContent: 'center',
    borderRadius: border.radiusLarge,
    overflow: 'hidden',
    padding: gap.gap16,
  },
  button: { marginTop: gap.gap18 },
})
