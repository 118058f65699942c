import { useEffect } from 'react'
import { View } from 'react-native'
import { WarningBox, type WarningBoxProps } from '@/components/notices/boxes'
import { announce } from '@/platform/dialogs/announce'

/** Why the shop did not let the customer in. A screen reader says it as soon as it appears. */
export const Refusal = ({ text, style }: WarningBoxProps) => {
  useEffect(() => announce(text), [text])

  return (
    <View role="alert">
      <WarningBox text={text} style={style} />
    </View>
  )
}
