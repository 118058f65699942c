import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import type { ComponentProps } from 'react'

/** `navigate` returns to the topmost entry of that name; only `push` may add a second one. */
const returnToExisting = <List extends ParamListBase, Action extends NavigationAction>(
  original: Router<StackNavigationState<List>, Action>,
): Partial<typeof original> => ({
  getStateForAction: (state, action, options) =>
    original.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    ),
})

export function createAppStack<ParamList extends ParamListBase>() {
  const stack = createStackNavigator<ParamList>()
  const Base = stack.Navigator
  // biome-ignore lint/correctness/noComponentHookFactories: made once, while its module loads
  const Navigator = (props: ComponentProps<typeof Base>) => <Base UNSTABLE_router={returnToExisting} {...props} />
  return { ...stack, Navigator }
}
