import { createNavigationContainerRef, NavigationContainer, useNavigation } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { createAppStack } from './createAppStack'

type Screens = { First: undefined; Guarded: undefined }
const nav = createNavigationContainerRef<Screens>()
const Stack = createAppStack<Screens>()
const First = () => <Text>první</Text>
const Guarded = () => {
  const navigation = useNavigation()
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.type === 'GO_BACK') event.preventDefault()
      }),
    [navigation],
  )
  return <Text>hlídaná</Text>
}

test('only going back is held up', async () => {
  await render(
    <NavigationContainer ref={nav}>
      <Stack.Navigator screenOptions={{ animation: 'none', detachPreviousScreen: false }}>
        <Stack.Screen name="First" component={First} />
        <Stack.Screen name="Guarded" component={Guarded} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await act(async () => nav.navigate('Guarded'))
  await act(async () => nav.goBack())
  expect(nav.getCurrentRoute()?.name).toBe('Guarded')
  await act(async () => nav.navigate('First'))
  expect(nav.getCurrentRoute()?.name).toBe('First')
  expect(screen.queryByText('hlídaná')).toBeNull()
})
