// The least that the same libraries can do: the listing's products from constants, in tabs and a stack.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { FlashList } from '@shopify/flash-list'
import { registerRootComponent } from 'expo'
import { Image, Text, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'

type Item = { id: number; title: string; price: string; image: string }

const items = (globalThis as unknown as { floorItems: Item[] }).floorItems
const store = createStore(() => ({}))
const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

const Tile = ({ item }: { item: Item }) => (
  <View role="button" aria-label={`Open Product - ${item.title}`} style={{ flex: 1 }}>
    <Image source={{ uri: item.image }} style={{ aspectRatio: 0.8 }} />
    <Text>{item.title}</Text>
    <Text>{item.price}</Text>
  </View>
)

const List = () => (
  <Animated.View style={{ flex: 1 }}>
    <FlashList
      data={items}
      keyExtractor={(item) => String(item.id)}
      numColumns={2}
      renderItem={({ item }) => <Tile item={item} />}
    />
  </Animated.View>
)

const TabStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="list" component={List} />
  </Stack.Navigator>
)

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Tabs.Navigator screenOptions={{ headerShown: false }}>
        <Tabs.Screen name="shop" component={TabStack} />
      </Tabs.Navigator>
    </NavigationContainer>
  </Provider>
))
