import { Image as CachedImage, type ImageSource, type ImageStyle } from 'expo-image'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type DimensionValue, type StyleProp, StyleSheet, View } from 'react-native'
import { noop } from '@/core/presence'
import { sizes } from '@/theme/tokens'
import { IconDefaultCategory } from './images'
import { SkeletonBlock } from './SkeletonBlock'

type Priority = 'low' | 'normal' | 'high'
export type ImageWithLoaderSource = number | (ImageSource & { priority?: Priority })

export type ImageWithLoaderProps = {
  source: ImageWithLoaderSource
  width?: DimensionValue
  height?: DimensionValue
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center'
  /** Whether a placeholder stands for the picture while it loads. */
  withLoader?: boolean
  style?: StyleProp<ImageStyle>
  /** The colour of a vector picture. */
  svgFillColor?: string
  timeout?: number
  /** Runs when the picture is late or can't be loaded. */
  timeoutCallback?: () => void
  priority?: Priority
  /** Names a picture that says more than the text beside it. */
  label?: string
}

// In a browser the application's own pictures have addresses, too, which begin with "/".
const LOADABLE = /^(http|\/)/
export const isVectorPicture = (address = '') => /\.svg(\?|$)/.test(address)

export const normalizeImageSource = (source: ImageWithLoaderSource, priority?: Priority): ImageWithLoaderSource => {
  if (typeof source === 'number') {
    return source
  }
  return source.uri && LOADABLE.test(source.uri) ? { ...source, priority } : {}
}

/** Runs the callback at most once: when the picture is still loading after `timeout`, or begins to load again later. */
export const useTimeoutCallback = (isPending: boolean, timeout: number, callback: () => void = noop) => {
  const [isTimedOut, setIsTimedOut] = useState(false)
  const isReported = useRef(false)
  const report = useEffectEvent(callback)

  useEffect(() => {
    const timer = setTimeout(() => setIsTimedOut(true), timeout)
    return () => clearTimeout(timer)
  }, [timeout])

  useEffect(() => {
    if (isTimedOut && isPending && !isReported.current) {
      isReported.current = true
      report()
    }
  }, [isTimedOut, isPending])
}

const RESIZING = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const

const getVectorSide = (side: DimensionValue) => (typeof side === 'number' ? side * 0.9 : '90%')

export const ImageWithLoader = ({
  source,
  width = '100%',
  height = '100%',
  resizeMode = 'contain',
  withLoader = true,
  style,
  svgFillColor,
  timeout = 1000,
  timeoutCallback,
  priority,
  label = '',
}: ImageWithLoaderProps) => {
  const [load, setLoad] = useState<'pending' | 'success' | 'fail'>('pending')
  const isVector = typeof source === 'object' && isVectorPicture(source.uri)
  const isPending = load === 'pending' && !isVector
  useTimeoutCallback(isPending, timeout, timeoutCallback)

  const shared = {
    accessible: label !== '',
    accessibilityLabel: label,
    onLoadStart: () => setLoad('pending'),
    onLoad: () => setLoad('success'),
  }
  const picture = normalizeImageSource(source, priority)
  const hasPicture = isVector || typeof picture === 'number' || !!picture.uri
  // A missing icon leaves its place empty; a missing picture gets a substitute.
  const isMissing = !hasPicture && !svgFillColor
  const substitute = (load === 'fail' || isMissing) && (
    <CachedImage source={IconDefaultCategory} contentFit="contain" accessibilityLabel="" style={styles.substitute} />
  )

  if (isVector) {
    return (
      <View style={[{ width, height }, styles.vector]}>
        <CachedImage
          {...shared}
          source={source}
          onError={() => setLoad('fail')}
          contentFit="contain"
          tintColor={svgFillColor}
          style={{ width: getVectorSide(width), height: getVectorSide(height) }}
        />
        {substitute}
      </View>
    )
  }

  return (
    <View style={{ width, height }}>
      {hasPicture && (
        <CachedImage
          {...shared}
          source={picture}
          priority={priority}
          contentFit={RESIZING[resizeMode]}
          style={[styles.picture, style]}
          // A picture with a time limit can't wait until it is scrolled to.
          loading={timeoutCallback ? 'eager' : 'lazy'}
          onError={() => {
            setLoad('fail')
            timeoutCallback?.()
          }}
        />
      )}
      {withLoader && isPending && hasPicture && <Placeholder />}
      {substitute}
    </View>
  )
}

export { ImageWithLoader as Image }

const Placeholder = () => (
  <View style={styles.placeholder}>
    <SkeletonBlock style={styles.pulse} />
  </View>
)

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  substitute: StyleSheet.absoluteFill,
  vector: { alignItems: 'center', justifyContent: 'center' },
  placeholder: { ...StyleSheet.absoluteFill, padding: 2 * sizes.base },
  pulse: { flex: 1, borderRadius: sizes.base },
})
