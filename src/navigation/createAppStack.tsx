import type {
  NavigationAction,
  ParamListBase,
  PartialState,
  Router,
  StackNavigationState,
} from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import type { ComponentProps } from 'react'

/**
 * `navigate` returns to the topmost page of that name; only `push` may add a second one. A stack's first page always
 * lies at the bottom, even when another one was opened before it. This can go when stacks have settings for both.
 */
const returnToExisting = <List extends ParamListBase, Action extends NavigationAction>(
  original: Router<StackNavigationState<List>, Action>,
): Partial<typeof original> => ({
  getStateForAction: (state, action, options) => {
    if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options)

    const { name, params } = action.payload as { name: string; params?: object }
    const [bottom] = state.routes
    const isFirstPage = name === options.routeNames[0]
    if (isFirstPage && bottom?.name !== name) {
      return { routes: [{ name, params }] } as PartialState<typeof state>
    }
    const below = isFirstPage ? { ...state, routes: state.routes.slice(0, 1), index: 0 } : state
    return original.getStateForAction(below, { ...action, payload: { ...action.payload, pop: true } }, options)
  },
})

export function createAppStack<ParamList extends ParamListBase>() {
  const stack = createStackNavigator<ParamList>()
  const Base = stack.Navigator
  // biome-ignore lint/correctness/noComponentHookFactories: made once, while its module loads
  const Navigator = (props: ComponentProps<typeof Base>) => <Base UNSTABLE_router={returnToExisting} {...props} />
  return { ...stack, Navigator }
}
