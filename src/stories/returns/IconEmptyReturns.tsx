import { Path } from 'react-native-svg'
import { createPicture } from '@/components/icons/pictures'

export const IconEmptyReturns = createPicture(({ surface, accent }) => (
  <>
    <Path d="M56 58h88v72H56z" fill={surface} />
    <Path d="M56 58l12-22h64l12 22M100 36v22" fill={surface} />
    <Path d="M86 84l-14 12 14 12M72 96h38a12 12 0 0 0 12-12" stroke={accent} />
  </>
))
