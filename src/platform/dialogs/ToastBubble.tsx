import { StyleSheet, Text, View } from 'react-native'

export const ToastBubble = ({ text }: { text: string }) => (
  <View style={styles.frame}>
    <View style={styles.bubble} role="alert" testID="toast">
      <Text style={styles.text} maxFontSizeMultiplier={1}>
        {text}
      </Text>
    </View>
  </View>
)

// The system's toast looks the same in both themes, and so does this.
const styles = StyleSheet.create({
  // Over the header: further down it would cover what is pressed, and the keyboard would cover it.
  frame: { position: 'absolute', top: 8, left: 24, right: 24, alignItems: 'center', pointerEvents: 'none' },
  bubble: {
    backgroundColor: '#333333',
    // Dialogs of the dark theme have nearly the same ground.
    borderWidth: 1,
    borderColor: '#777777',
    borderRadius: 20,
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  text: { color: 'white', fontSize: 14, textAlign: 'center' },
})
