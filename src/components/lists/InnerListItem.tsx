import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { replaceWhiteSpace } from '@/core/texts'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Typography } from '../texts/Typography'

export type InnerListItemProps =
  | { children: ReactNode }
  | {
      title: string
      subtitle?: string
      titleNumOfLines?: number
      /** The subtitle can be selected and copied. */
      selectable?: boolean
    }

/** What the rows of addresses, stores and payment types hold inside: a title over a caption, or free content. */
export const InnerListItem = (props: InnerListItemProps) => {
  const gray = useColors()['text-quinary']
  return (
    <View style={styles.column}>
      {'children' in props ? (
        props.children
      ) : (
        <>
          <Typography numberOfLines={props.titleNumOfLines}>{props.title}</Typography>
          {props.subtitle ? (
            <Typography caption color={gray} selectable={props.selectable}>
              {replaceWhiteSpace(props.subtitle)}
            </Typography>
          ) : null}
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ column: { flex: 1, paddingVertical: 10, paddingRight: gap.gap12 } })
