/*
 * Checks that a child that throws while rendering costs only its own boundary: the sibling outside
 * stays on screen, and the error reaches Sentry once.
 */
import { captureException } from '@sentry/react-native'
import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { FailureBoundary } from './FailureBoundary'

function Broken(): never {
  throw new Error('No picture')
}

test('a part that cannot be drawn is reported, and its neighbor stays', async () => {
  // React also logs caught render errors to the console, which would clutter the output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  await render(
    <>
      <FailureBoundary>
        <Broken />
      </FailureBoundary>
      <Text>Neighbor</Text>
    </>,
  )
  expect(screen.getByText('Neighbor')).toBeOnTheScreen()
  expect(captureException).toHaveBeenCalledTimes(1)
})
