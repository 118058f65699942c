import { createContext, useContext } from 'react'
import { View, type ViewProps } from 'react-native'
import { type Edge, SafeAreaInsetsContext, SafeAreaView } from 'react-native-safe-area-context'

const EDGES: Edge[] = ['top', 'right', 'bottom', 'left']

/** The edges of the screen from which something else, such as a header, keeps the content away already. */
export const TakenEdges = createContext<Edge[]>([])

/** Keeps its content clear of notches, once they are measured: an error page may be drawn before. */
export const SafeArea = (props: ViewProps) => {
  const takenEdges = useContext(TakenEdges)
  const isMeasured = useContext(SafeAreaInsetsContext) !== null
  const freeEdges = EDGES.filter((edge) => !takenEdges.includes(edge))

  return (
    <TakenEdges value={EDGES}>
      {isMeasured ? <SafeAreaView edges={freeEdges} {...props} /> : <View {...props} />}
    </TakenEdges>
  )
}
