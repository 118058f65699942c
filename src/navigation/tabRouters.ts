import type { NavigationAction, Router, TabNavigationState } from '@react-navigation/native'
import type { RouteName, TabParamList } from './routes'

type State = TabNavigationState<TabParamList>
type Target = { name: string; params?: { screen?: string; params?: object; state?: object } }

const FIRST_PAGES: readonly string[] = [
  'Home',
  'UserRyx',
  'UnAuth',
  'CategoryRedMenu',
  'PlimMag',
  'Search',
] satisfies RouteName[]

// Behaviour that the tab navigator has no settings for. Each of these can go when it gets one.

/** From a page that was opened in another tab, the way back leads to the tab before, not to the page below it. */
export const leadBackToOpener = <Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<typeof original> => ({
  getStateForAction: (state, action, options) => {
    const { name, params } = (action.payload ?? {}) as Target
    const tab = state.routes.find((route) => route.name === name)
    // A press of a tab repeats the parameters that it was last opened with.
    const isPageOpened = action.type === 'NAVIGATE' && params?.screen && !params.state && params !== tab?.params
    if (!tab || !isPageOpened || FIRST_PAGES.includes(params.screen ?? '')) {
      return original.getStateForAction(state, action, options)
    }

    const isEntered = state.routes[state.index] !== tab
    const page = { name: params.screen, params: params.params }
    const entered = { ...action, payload: { name, params: { state: { routes: [page] } } } }
    const next = original.getStateForAction(state, isEntered ? entered : action, options) as State | null
    const history = state.history.filter(({ key }) => key !== tab.key)
    return next && { ...next, history: [...history, { type: 'route', key: tab.key }] }
  },
})

/** An article opened from a product stands in tabs of its own; any other page opens in the main tabs. */
export const keepToOneTab = <Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<typeof original> => ({
  getStateForAction: (state, action, options) => {
    const isElsewhere =
      action.type === 'NAVIGATE' && (action.payload as Target).name !== state.routes[state.index]?.name
    return isElsewhere ? null : original.getStateForAction(state, action, options)
  },
})
