import { useSyncExternalStore } from 'react'
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native'
import { recordCall } from '../testPhone/testPhone.web'
import type { AlertButton, ShowAlert } from './alert.types'
import { createWaitingLine } from './createWaitingLine'

type ShownAlert = { title: string; message?: string; buttons: AlertButton[] }

const line = createWaitingLine<ShownAlert>()

export const alert: ShowAlert = (title, message, buttons = []) => {
  recordCall('alert', { title, message })
  line.add({ title, message, buttons: buttons.length > 0 ? buttons : [{ text: 'OK' }] })
}

const press = (button?: AlertButton) => {
  line.removeFirst()
  button?.onPress?.()
}

/** The runtime's browser build shows no alerts of its own. */
export const AlertHost = () => {
  const shown = useSyncExternalStore(line.subscribe, line.getFirst)
  if (!shown) return null

  return (
    <Modal transparent onRequestClose={() => press(shown.buttons.find(({ style }) => style === 'cancel'))}>
      <View style={styles.backdrop}>
        <View style={styles.card} role="alertdialog" aria-label={shown.title}>
          <Text style={styles.title}>{shown.title}</Text>
          {shown.message ? <Text>{shown.message}</Text> : null}
          <View style={styles.buttons}>
            {shown.buttons.map((button) => (
              <Pressable key={button.text} role="button" onPress={() => press(button)}>
                <Text style={[styles.button, button.style === 'destructive' && styles.destructive]}>{button.text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: '#00000080' },
  card: { width: '100%', maxWidth: 360, gap: 12, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  title: { fontSize: 17, fontWeight: '600' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 24, marginTop: 8 },
  button: { fontSize: 16, fontWeight: '600', color: '#0a62c4' },
  destructive: { color: '#c62828' },
})
