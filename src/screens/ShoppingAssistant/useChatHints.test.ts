import { act, renderHook, waitFor } from '@testing-library/react-native'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { useComponentDidMount } from '@/utils/hooks'
import { ChatHint, useChatHints } from './useChatHints'

const kKey = ContainerKeys.ShoppingAssistantNextHint

test.each([
  { stored: undefined, after: 1 },
  { stored: 'NaN', after: 1 },
  { stored: 5, after: 6 },
])('advancing before $stored has been read stores $after', async ({ stored, after }) => {
  await setStorageItem(kKey, stored)
  await renderHook(() => useComponentDidMount(useChatHints().advance))
  await waitFor(async () => expect(await getStorageItem(kKey)).toBe(after))
})

test('a hint goes only by what it tells of', async () => {
  await setStorageItem(kKey, undefined)
  const { result } = await renderHook(useChatHints)
  await act(async () => {
    result.current.advanceFrom(ChatHint.reset)
    result.current.advanceFrom(ChatHint.followUp)
    result.current.advanceFrom(ChatHint.followUp)
  })
  await waitFor(() => expect(result.current.hint?.textTx).toBe('shoppingAssistant.tooltipReset'))
  expect(await getStorageItem(kKey)).toBe(1)
})
