export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' }
/** Without buttons the alert has one, "OK". */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void
