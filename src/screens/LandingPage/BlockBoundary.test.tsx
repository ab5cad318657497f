import { captureException } from '@sentry/react-native'
import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { BlockBoundary } from './BlockBoundary'

function Broken(): never {
  throw new Error('No picture')
}

test('a block that cannot be drawn is reported, and its neighbor stays', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  await render(
    <>
      <BlockBoundary>
        <Broken />
      </BlockBoundary>
      <Text>Neighbor</Text>
    </>,
  )
  expect(screen.getByText('Neighbor')).toBeOnTheScreen()
  expect(captureException).toHaveBeenCalledTimes(1)
})
