// A browser keeps the field that has the focus in sight by itself.
export { ScrollView as KeyboardAwareScrollView } from 'react-native'
