import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { useFrame } from '@/platform/frame/frame'
import { sizes } from '@/theme/tokens'
import { ImageWithLoader } from '../pictures/ImageWithLoader'
import { Typography } from '../texts/Typography'
import { SafeArea } from './SafeArea'

type ErrorComponentProps = PropsWithChildren<{ title?: string; text?: string }>

export const ErrorComponent = ({
  title = 'Něco se pokazilo...',
  text = 'Omlouváme se, ale v aplikaci nastala neočekávaná chyba.',
  children,
}: ErrorComponentProps) => {
  const { width, height } = useFrame()
  const size = Math.min(width / 2, height / 3, 300)
  return (
    <SafeArea style={styles.page}>
      <View style={styles.picture}>
        <ImageWithLoader source={require('../../../assets/img/error.png')} width={size} height={size} />
      </View>
      <View style={styles.texts} role="alert">
        <Typography bold header center marginBottom={10} role="heading">
          {title}
        </Typography>
        <Typography center marginHorizontal={20} marginBottom={10}>
          {text}
        </Typography>
      </View>
      {children}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: sizes.padding, paddingBottom: sizes.bottomSpace },
  picture: { flex: 4, alignItems: 'center', justifyContent: 'center' },
  texts: { flexGrow: 1, justifyContent: 'space-evenly' },
})
