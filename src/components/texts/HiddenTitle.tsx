import { StyleSheet } from 'react-native'
import { Typography } from './Typography'

/** Names a page for screen readers where its design shows no name. */
export const HiddenTitle = ({ title }: { title?: string }) =>
  !!title && (
    <Typography role="heading" aria-level={1} numberOfLines={1} style={styles.hidden}>
      {title}
    </Typography>
  )

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } })
