import { captureException } from '@sentry/react-native'
import { render, screen, userEvent } from '@testing-library/react-native'
import { Text } from 'react-native'
import { ErrorBoundary } from './ErrorBoundary'

let isBroken = true
function Page() {
  if (isBroken) throw new Error('No such color')
  return <Text>Page</Text>
}

// React writes each error that a boundary catches to the console.
beforeEach(() => jest.spyOn(console, 'error').mockImplementation())

test('what goes wrong while drawing is reported and shown, and can be drawn anew', async () => {
  await render(
    <ErrorBoundary catchErrors="always">
      <Page />
    </ErrorBoundary>,
  )
  expect(screen.getByText('Something went wrong!')).toBeOnTheScreen()
  expect(screen.getByText('Error: No such color')).toBeOnTheScreen()
  expect(screen.getByText(/^at Page/)).toBeOnTheScreen()
  expect(captureException).toHaveBeenCalledTimes(1)

  isBroken = false
  await userEvent.press(screen.getByText('Reload KVO'))
  expect(screen.getByText('Page')).toBeOnTheScreen()
})
