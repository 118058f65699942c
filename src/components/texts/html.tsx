import {
  type CustomBlockRenderer,
  defaultHTMLElementModels,
  HTMLContentModel,
  type MixedStyleDeclaration,
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TRenderEngineProvider,
  useAmbientTRenderEngine,
} from '@native-html/render'
import type { ReactElement } from 'react'
import { View } from 'react-native'
import { openURL } from '@/core/links'
import { useFrame } from '@/platform/frame/frame'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { WebPage } from '@/platform/views/WebPage'
import type { ColorToken } from '@/theme/colorTokens'
import { fonts, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useContentWidth } from '@/theme/useContentWidth'
import { useGrowingCount } from '../page/useGrowingCount'
import { cutText } from './cutText'

const SHOP_ROOT = `${BUILD_SETTINGS.hosts.PRODUCTION}/`

/** A frame has the proportions that its HTML names, else those of a video. What isn't a secure page is not drawn. */
const FrameRenderer: CustomBlockRenderer = ({ tnode: { attributes } }) => {
  const contentWidth = useContentWidth()
  const [width, height] = [Number(attributes.width), Number(attributes.height)]
  const ratio = width > 0 && height > 0 ? height / width : 9 / 16
  const uri = attributes.src?.replace(/^\/\//, 'https://') ?? ''
  return (
    <WebPage
      uri={uri}
      title={attributes.title}
      style={{ width: contentWidth, height: contentWidth * ratio, alignSelf: 'center', opacity: 0.99 }}
    />
  )
}

const PARAGRAPH: MixedStyleDeclaration = { fontSize: 15, lineHeight: 22.5 }
// The weight is carried by the face: a weight on top would make the phone draw a false bold.
const BOLD: MixedStyleDeclaration = { fontFamily: fonts.Bold, fontWeight: 'normal' }

/** For magazine articles and those of services. */
export const htmlConfig = {
  renderers: { iframe: FrameRenderer },
  customHTMLElementModels: {
    iframe: defaultHTMLElementModels.iframe.extend({ contentModel: HTMLContentModel.block }),
  },
  tagsStyles: {
    table: { opacity: 0.99 },
    b: BOLD,
    strong: BOLD,
    th: BOLD,
    h2: { ...PARAGRAPH, ...BOLD, marginTop: 15, marginBottom: 10 },
    h3: { ...BOLD, fontSize: 14, marginTop: 15, marginBottom: 10 },
    p: { ...PARAGRAPH, marginTop: -5, marginBottom: 15 },
    ul: { ...PARAGRAPH, margin: 0, marginTop: 10, paddingLeft: 15, marginBottom: 10 },
    img: { marginBottom: 10 },
  } satisfies Record<string, MixedStyleDeclaration>,
  ignoredStyles: ['paddingBottom' as const],
  ignoredDomTags: ['placeholder'],
  // The renderer takes the first family of a list, if it knows it.
  systemFonts: Object.values(fonts).map((family) => family.replace(/,.*/, '')),
}

// As with all other texts, the system's setting does not enlarge it.
const TEXT_PROPS = { maxFontSizeMultiplier: 1 }

/**
 * Completes the first link of a service's article, which is written for the shop's web site. An article that names the
 * shop itself needs nothing.
 */
export const formatServiceUrl = (html: string) =>
  html.includes(SHOP_ROOT)
    ? html
    : html.replace(/href=(["'])(.*?)\1/, (link, quote: string, target: string) =>
        /^([a-z][a-z\d+.-]*:|#|\/\/)/i.test(target)
          ? link
          : `href=${quote}${SHOP_ROOT}${target.replace(/^\//, '')}${quote}`,
      )

export type HTMLContentProps = {
  html: string | undefined
  config?: typeof htmlConfig & { enableCSSInlineProcessing?: boolean }
  /** Receives the absolute address of a pressed link; without it the system opens what is safe to open. */
  onLinkPress?: (url: string) => void
  linkToken?: ColorToken
}

/** Draws HTML from the server as the application's own texts: no script runs, and relative addresses lead to the shop. */
export const HTMLContent = ({
  html = '',
  config = htmlConfig,
  onLinkPress = openURL,
  linkToken = 'text-link',
}: HTMLContentProps) => {
  const themeColors = useColors()
  const contentWidth = useContentWidth()
  const linkColor = themeColors[linkToken]

  return (
    <TRenderEngineProvider
      {...config}
      baseStyle={{ fontFamily: fonts.Regular, fontSize: sizes.font, color: themeColors['text-primary'] }}
      tagsStyles={{ ...config.tagsStyles, a: { color: linkColor, textDecorationColor: linkColor } }}
    >
      <RenderHTMLConfigProvider
        renderers={config.renderers}
        defaultTextProps={TEXT_PROPS}
        renderersProps={{
          // Most pictures have these proportions, so the text below stays where it is when they arrive.
          img: { initialDimensions: { width: contentWidth, height: (contentWidth * 9) / 16 } },
          a: {
            onPress: (_event, url, attributes) => {
              // A jump inside the text has no place to go to.
              if (!attributes.href?.startsWith('#')) {
                void onLinkPress(url)
              }
            },
          },
        }}
      >
        <TextPieces html={html} hasStyles={config.enableCSSInlineProcessing} />
      </RenderHTMLConfigProvider>
    </TRenderEngineProvider>
  )
}

type TextPiecesProps = { html: string; hasStyles?: boolean }

const TextPieces = ({ html, hasStyles }: TextPiecesProps) => {
  const engine = useAmbientTRenderEngine()
  const contentWidth = useContentWidth()
  return (
    <GrowingText>
      {cutText(engine, html, hasStyles).map((dom, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text keep their order
        <RenderHTMLSource key={index} source={{ dom, baseUrl: SHOP_ROOT }} contentWidth={contentWidth} />
      ))}
    </GrowingText>
  )
}

/** The pieces of a long text follow one by one, so that a slow phone does not stand still meanwhile. */
const GrowingText = ({ children: pieces }: { children: ReactElement[] }) => {
  const { height } = useFrame()
  const count = useGrowingCount(pieces.length > 1 ? 0 : 1, pieces.length)
  return (
    <>
      {pieces.slice(0, count)}
      {/* Keeps what is below the text out of sight until all pieces are drawn, so that it does not move. */}
      {count < pieces.length && <View style={{ height }} />}
    </>
  )
}
