import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { registerRootComponent } from 'expo'
import { Text } from 'react-native'

// The least that an application with these navigators costs; what Ryxshop takes is measured against it.

const Root = createStackNavigator<{ Tabs: undefined }>()
const Tab = createBottomTabNavigator<{ First: undefined; Second: undefined }>()
const Page = createStackNavigator<{ Page: undefined }>()

const Empty = () => <Text testID="first-screen">Prázdná stránka</Text>
const PageStack = () => (
  <Page.Navigator>
    <Page.Screen name="Page" component={Empty} />
  </Page.Navigator>
)
const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="First" component={PageStack} />
    <Tab.Screen name="Second" component={PageStack} />
  </Tab.Navigator>
)

registerRootComponent(() => (
  <NavigationContainer>
    <Root.Navigator screenOptions={{ headerShown: false }}>
      <Root.Screen name="Tabs" component={Tabs} />
    </Root.Navigator>
  </NavigationContainer>
))
