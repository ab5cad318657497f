import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { PressFilter } from '.'

test('a press that may not be is taken before any control gets it', async () => {
  const mayPress = jest.fn(({ x }) => x > 100)
  await render(
    <PressFilter mayPress={mayPress}>
      <Text>Buy</Text>
    </PressFilter>,
  )
  const [root] = screen.container.queryAll(({ props }) => 'onStartShouldSetResponderCapture' in props)
  const touch = (pageX: number) =>
    root?.props.onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY: 20, timestamp: 3 } })
  expect([touch(10), touch(110)]).toEqual([true, false])
  expect(mayPress).toHaveBeenLastCalledWith({ x: 110, y: 20, time: 3 })
})
