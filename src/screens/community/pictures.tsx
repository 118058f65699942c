import { Path, Rect } from 'react-native-svg'
import { createPicture } from '@/components/icons/pictures'

/** Nobody has rated anything yet. */
export const EmptyReviews = createPicture(({ surface, accent }) => (
  <>
    <Path d="M52 46h96v62h-54l-20 20v-20H52z" fill={surface} />
    <Path d="M100 56l6 13 14 2-10 10 2 14-12-7-12 7 2-14-10-10 14-2z" stroke={accent} />
  </>
))

/** Nobody has written anything yet. */
export const EmptyComments = createPicture(({ surface, accent }) => (
  <>
    <Path d="M96 66h60v44h-12v16l-16-16H96z" fill={surface} />
    <Path d="M44 44h78v48H82l-18 18V92H44z" fill={surface} />
    <Path d="M60 60h44M60 76h28" stroke={accent} />
  </>
))

/** The customer has not written anything yet. */
export const EmptyContent = createPicture(({ surface, accent }) => (
  <>
    <Rect x={58} y={30} width={74} height={100} rx={8} fill={surface} />
    <Path d="M74 54h42M74 70h42M74 86h20" />
    <Path d="M104 112l6-18 34-34 12 12-34 34z" fill={surface} stroke={accent} />
  </>
))
