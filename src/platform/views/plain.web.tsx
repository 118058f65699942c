import { Asset } from 'expo-asset'
import type {
  CSSProperties,
  MouseEvent,
  PointerEvent,
  PropsWithChildren,
  ReactElement,
  Ref,
  SyntheticEvent,
} from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
// @ts-expect-error: it comes without types.
import { unstable_createElement } from 'react-native-web'
import type { PlainPictureProps, PlainPressableProps, PlainTextProps, PlainViewProps } from './plain.types'
import { useOwnTap } from './useOwnTap'

// Here a View or a Text runs a dozen hooks for touches and layout events, which takes longer than all else in a tile.
// These are the bare elements in the same styles. They can go when a View without listeners costs no more.

const createElement: (type: string, props: object) => ReactElement = unstable_createElement

export const PlainView = ({ style, ...props }: PlainViewProps) =>
  createElement('div', { ...props, style: [base.view$raw, style] })

/** Measures texts when they are new, and again when they get another width or come back into view. */
const textWatcher = new ResizeObserver((entries) => {
  const texts = entries.map(({ target }) => target)
  const setRoom = (text: Element, width: string) => {
    const [room] = text.getElementsByTagName('span')
    if (room) room.style.width = width
  }
  for (const text of texts) setRoom(text, '')
  // All at once, so that the browser lays the texts out only once more.
  for (const text of texts.filter(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight)) {
    setRoom(text, '1em')
  }
})

const watchText = (content: HTMLElement | null) => {
  const text = content?.parentElement
  if (!text) return
  textWatcher.observe(text)
  return () => textWatcher.unobserve(text)
}

/**
 * For centred texts. A browser adds the ellipsis to the finished line, which then is off the middle and cut. So the last
 * line of a text that is too long is made shorter beforehand.
 */
const RoomForEllipsis = ({ lines, children }: PropsWithChildren<{ lines: number }>) => (
  // Without a block around both, Safari would put the words beside the room, which pushes them out.
  <div ref={watchText}>
    <span style={{ float: 'right', height: `${lines}lh`, shapeOutside: `inset(${lines - 1}lh 0 0 0)` }} />
    {children}
  </div>
)

export const PlainText = ({
  style,
  numberOfLines = 0,
  isCentered = false,
  adjustsFontSizeToFit,
  children,
  ...props
}: PlainTextProps) =>
  createElement('div', {
    ...props,
    children:
      isCentered && numberOfLines > 1 ? (
        <RoomForEllipsis key={String(children)} lines={numberOfLines}>
          {children}
        </RoomForEllipsis>
      ) : (
        children
      ),
    style: [
      base.text$raw,
      isCentered && styles.centered,
      numberOfLines === 1 && styles.oneLine,
      numberOfLines > 1 && [styles.lines, { WebkitLineClamp: numberOfLines }],
      style,
    ],
  })

const fade = ({ currentTarget }: PointerEvent<HTMLElement>) => {
  currentTarget.style.opacity = '0.4'
}
const unfade = ({ currentTarget }: PointerEvent<HTMLElement>) => {
  currentTarget.style.opacity = ''
}

export const PlainPressable = ({ style, onPress, ...props }: PlainPressableProps) => {
  const isOwnTap = useOwnTap()
  const press = (event: MouseEvent) => {
    // A pressable around this one must not be pressed too.
    event.stopPropagation()
    if (isOwnTap(event)) onPress()
  }
  return createElement('div', {
    ...props,
    onClick: press,
    onPointerDown: fade,
    onPointerUp: unfade,
    onPointerCancel: unfade,
    onPointerLeave: unfade,
    style: [base.view$raw, styles.pressable, style],
  })
}

export const PlainPicture = ({ uri, fallback, fit = 'contain', style }: PlainPictureProps) => {
  const showFallback = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
    const { uri: fallbackUri } = Asset.fromModule(fallback)
    // The fallback can be missing, too, and must not be tried for ever.
    if (!currentTarget.src.endsWith(fallbackUri)) {
      currentTarget.src = fallbackUri
    }
  }
  return createElement('img', {
    // A new element, because the old one would show its former picture until the new one is there.
    key: uri,
    src: uri || Asset.fromModule(fallback).uri,
    alt: '',
    onError: showFallback,
    style: [styles[fit], style],
  })
}

type CellProps = PropsWithChildren<{ ref?: Ref<HTMLDivElement>; style: ViewStyle }>

/**
 * The cell of a long list. The list measures its cells whenever it draws them; the layout events that it asks for
 * besides cost a browser more than drawing. What happens inside a cell does not touch the rest of the page.
 */
export const PlainCell = ({ ref, style, children }: CellProps) => (
  <div ref={ref} style={{ display: 'flex', contain: 'content', ...(style as CSSProperties) }}>
    {children}
  </div>
)

export const DRAW_DISTANCE = 500

const ONE_LINE: object = { maxWidth: '100%', overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' }
const LINES: object = { display: '-webkit-box', WebkitBoxOrient: 'vertical', maxWidth: '100%', overflow: 'clip' }
// The delay keeps a tile from fading under a finger that only scrolls the list.
const PRESSABLE: object = { cursor: 'pointer', touchAction: 'manipulation', transition: 'opacity 0s 80ms' }

const styles = StyleSheet.create({
  oneLine: ONE_LINE,
  lines: LINES,
  centered: { textAlign: 'center' },
  pressable: PRESSABLE,
  contain: { objectFit: 'contain' },
  cover: { objectFit: 'cover' },
})

/** What each View and Text begins with. The ending "$raw" makes one class of it instead of one for each value. */
const BASE: { view$raw: object; text$raw: object } = {
  view$raw: {
    alignContent: 'flex-start',
    alignItems: 'stretch',
    backgroundColor: 'transparent',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    margin: 0,
    minHeight: 0,
    minWidth: 0,
    padding: 0,
    position: 'relative',
    textDecoration: 'none',
    zIndex: 0,
  },
  text$raw: {
    backgroundColor: 'transparent',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'inline',
    margin: 0,
    padding: 0,
    position: 'relative',
    textAlign: 'start',
    textDecoration: 'none',
    whiteSpace: 'pre-wrap',
    overflowWrap: 'anywhere',
  },
}
const base = StyleSheet.create(BASE)
