import { LayoutAnimation } from 'react-native'

/** The next change of the layout is animated; a browser shows it at once. */
export const animateNextLayout = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
