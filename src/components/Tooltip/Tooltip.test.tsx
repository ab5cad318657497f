import { act, render, screen } from '@testing-library/react-native'
import { use } from 'react'
import { AccessibilityInfo } from 'react-native'
import { Tooltip } from './Tooltip'
import {
  TooltipChannel,
  TooltipContext,
  TooltipContextProvider,
  type TooltipMessage,
  TooltipPosition,
} from './TooltipContext'

const message = (text: string, channel = TooltipChannel.BagUpdate): TooltipMessage => ({
  text,
  channel,
  position: TooltipPosition.bottomTab,
})

let show: (message?: TooltipMessage) => void
function Screen() {
  show = use(TooltipContext).setTooltipMessage
  return <Tooltip channel={TooltipChannel.BagUpdate} />
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const drawScreen = () =>
  render(
    <TooltipContextProvider>
      <Screen />
    </TooltipContextProvider>,
  )
const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

test('each message stays for its full 3 seconds, also when it repeats the one before', async () => {
  await drawScreen()
  const added = message('Item has been added to your bag.')
  await act(async () => show(added))
  await pass(2000)
  await act(async () => show(added))
  await pass(2999)
  expect(screen.getByText(added.text)).toBeOnTheScreen()
  await pass(1)
  expect(screen.queryByText(added.text)).toBeNull()
})

test('a message stays longer for who has set so on the phone', async () => {
  jest.spyOn(AccessibilityInfo, 'getRecommendedTimeoutMillis').mockResolvedValueOnce(10_000)
  await drawScreen()
  await act(async () => show(message('Saved')))
  await pass(9999)
  expect(screen.getByText('Saved')).toBeOnTheScreen()
  await pass(1)
  expect(screen.queryByText('Saved')).toBeNull()
})

test('a message of another channel is not shown', async () => {
  await drawScreen()
  await act(async () => show(message('Saved', TooltipChannel.SaveForLaterUpdate)))
  expect(screen.queryByText('Saved')).toBeNull()
})
