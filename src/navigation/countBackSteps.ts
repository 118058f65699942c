import type { NavigationState, PartialState } from '@react-navigation/native'

type State = NavigationState | PartialState<NavigationState>

const getVisited = ({ type, history, routes, index = routes.length - 1 }: State) =>
  type === 'tab' && history
    ? routes.filter(({ key }) => history.some((visit) => (visit as { key?: string }).key === key))
    : routes.slice(0, index + 1)

/** How often a customer can go back before the application is left. */
export const countBackSteps = (state: State | undefined): number => {
  if (!state) return 0
  const visited = getVisited(state)
  return visited.reduce((steps, route) => steps + countBackSteps(route.state), visited.length - 1)
}
