// The least that the same libraries can do: the listing's tiles drawn from constants, in tabs and a stack,
// without services, state, words or filters.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer, type ParamListBase } from '@react-navigation/native'
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack'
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

const Tile = ({ item, onPress }: { item: Item; onPress?: () => void }) => (
  <View style={{ flex: 1, padding: 8 }}>
    <Pressable role="button" aria-label={`Open Product - ${item.title}`} onPress={onPress}>
      <Image source={{ uri: item.image }} style={{ aspectRatio: 0.8 }} />
      <Text style={{ left: 16, position: 'absolute', top: 16 }}>Trending</Text>
      <Text>{item.brand}</Text>
      <Text>{item.title}</Text>
      <View style={{ flexDirection: 'row' }}>
        <Text>{item.price}</Text>
        <Text style={{ textDecorationLine: 'line-through' }}>{item.was}</Text>
      </View>
    </Pressable>
    <Circle label="Heart" top={16} />
    <Circle label="Similar" top={64} />
  </View>
)

type Props = NativeStackScreenProps<ParamListBase>

const List = ({ navigation }: Props) => (
  <Animated.View style={{ flex: 1 }}>
    <FlashList
      data={items}
      keyExtractor={(item) => String(item.id)}
      numColumns={2}
      renderItem={({ item }) => <Tile item={item} onPress={() => navigation.push('product', item)} />}
    />
  </Animated.View>
)

const Product = ({ route }: Props) => <Tile item={route.params as Item} />

const TabStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="list" component={List} />
    <Stack.Screen name="product" component={Product} />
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
