// The least that the same libraries can do: the listing's tiles drawn from constants, in tabs and a stack,
// without services, state, words or filters.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { FlashList } from '@shopify/flash-list'
import { registerRootComponent } from 'expo'
import { Image, Pressable, Text, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'

type Item = { id: number; title: string; brand: string; price: string; was: string; image: string }

const heart = require('../../assets/icons/heart.png')
const { floorItems } = globalThis as unknown as { floorItems: Item[] }
// As long as the listing that scrolls beside it
const items = Array.from({ length: 500 }, (_, id) => ({ ...floorItems[id % floorItems.length]!, id }))
const store = createStore(() => ({}))
const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

const Circle = ({ label, top }: { label: string; top: number }) => (
  <Pressable
    role="button"
    aria-label={label}
    style={{
      backgroundColor: 'white',
      borderRadius: 18,
      height: 36,
      position: 'absolute',
      right: 8,
      top,
      width: 36,
    }}
  >
    <Image source={heart} style={{ height: 20, margin: 8, width: 20 }} />
  </Pressable>
)

const Tile = ({ item }: { item: Item }) => (
  <View style={{ flex: 1, padding: 8 }}>
    <Pressable role="button" aria-label={`Open Product - ${item.title}`}>
      <Image source={{ uri: item.image }} style={{ aspectRatio: 0.8 }} />
    </Pressable>
    <Text style={{ left: 16, position: 'absolute', top: 16 }}>Trending</Text>
    <Circle label="Heart" top={16} />
    <Circle label="Similar" top={64} />
    <Text>{item.brand}</Text>
    <Text>{item.title}</Text>
    <View style={{ flexDirection: 'row' }}>
      <Text>{item.price}</Text>
      <Text style={{ textDecorationLine: 'line-through' }}>{item.was}</Text>
    </View>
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
  <GestureHandlerRootView style={{ flex: 1 }}>
    <Provider store={store}>
      <NavigationContainer>
        <Tabs.Navigator screenOptions={{ headerShown: false }}>
          <Tabs.Screen name="shop" component={TabStack} />
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>
  </GestureHandlerRootView>
))
