import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCopy } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const BURST_TIME = 200

/** A burst of presses copies once. */
const useCopying = (code: string) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  return () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => void copyText(code, 'Zkopírováno do schránky.'), BURST_TIME)
  }
}

type BannerTextProps = { text: string; size?: number; isOnlyWhiteText?: boolean }

const TextWithCode = ({ text, code, size, color }: BannerTextProps & { code: string; color: string }) => (
  <Pressable
    role="button"
    aria-label={`${text} ${code}, zkopírovat kód`}
    onPress={useCopying(code)}
    style={styles.copied}
  >
    <Typography center size={size} color={color}>
      {text}{' '}
      <Typography bold size={size} color={color}>
        {code}
      </Typography>{' '}
      <View style={styles.icon}>
        <IconCopy size={13} color={color} />
      </View>
    </Typography>
  </Pressable>
)

/** A banner's text. Its discount code, if there is one, is copied by a press. */
export const TavoroSmallBannerText = ({
  text,
  code,
  size = sizes.h3,
  isOnlyWhiteText = false,
}: BannerTextProps & { code?: string }) => {
  const primary = useColors()['text-primary']
  const color = isOnlyWhiteText ? colors.white : primary

  return code ? (
    <TextWithCode text={text} code={code} size={size} color={color} />
  ) : (
    <Typography center size={size} color={color} numberOfLines={2} style={styles.text}>
      {text}
    </Typography>
  )
}

const styles = StyleSheet.create({
  text: { marginTop: gap.gap12 },
  copied: { minHeight: 44, justifyContent: 'center', marginTop: gap.gap4 },
  icon: { transform: [{ translateY: 1 }] },
})
