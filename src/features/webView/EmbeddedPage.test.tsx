import { act, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { EmbeddedPage } from './EmbeddedPage'

test('a web page ends above the keyboard', async () => {
  await render(<EmbeddedPage source={{ uri: 'https://pay.test' }} />)
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }))
  expect(screen.root).toHaveStyle({ paddingBottom: 300 })
})
