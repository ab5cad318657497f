import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AppFrame } from '@test/render'
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { addToSearchHistory } from '@/utils/searchHistory'
import { getModalParams } from './modals'
import { ModalName } from './names'
import { navigationRef } from './navigationRef'
import { useFindSimilarNavigator } from './openers'

const Stack = createNativeStackNavigator()
const Sheet = () => null

const wrapper = ({ children }: { children: ReactNode }) => (
  <AppFrame navigation={navigationRef}>
    <Stack.Navigator>
      <Stack.Screen name="test">{() => children}</Stack.Screen>
      <Stack.Screen name={ModalName.FindSimilar} component={Sheet} />
    </Stack.Navigator>
  </AppFrame>
)

test('of two searches by picture that are being remembered, the newer one alone opens its sheet', async () => {
  const { result } = await renderHook(() => useFindSimilarNavigator(false, true), { wrapper })
  const photo = (base64Image: string) => ({ base64Image, imagePreview: { uri: `${base64Image}.png` } })
  await act(async () => {
    result.current(photo('dress'))
    result.current(photo('coat'))
    // Waits its turn behind the two.
    await addToSearchHistory({ title: 'boots' })
  })
  const [, ...sheets] = navigationRef.getRootState()!.routes
  expect(sheets.map(({ params }) => getModalParams((params as { modalId: string }).modalId))).toMatchObject([
    { query: photo('coat') },
  ])
})
