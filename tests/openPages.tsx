import './fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { GlobalSwrConfig } from '../src/data/reading/GlobalSwrConfig'
import { pass } from './fakeShop'
import { renderApp } from './render'

/** For tests of pages that lead to one another. */

export const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()

type RouteName = keyof RootStackParamList

/** A stack of these pages, with the named one opened over the first. */
export const openPages = async (
  pages: Partial<Record<RouteName, ComponentType<never>>>,
  name: RouteName,
  params: object,
) => {
  await renderApp(
    <GlobalSwrConfig>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          {Object.entries(pages).map(([page, component]) => (
            <Stack.Screen key={page} name={page as RouteName} component={component as ComponentType<object>} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </GlobalSwrConfig>,
  )
  await act(async () => navigation.dispatch({ type: 'NAVIGATE', payload: { name, params } }))
  await pass(2000)
}
