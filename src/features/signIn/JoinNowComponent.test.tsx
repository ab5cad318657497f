import { AppFrame } from '@test/render'
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { JoinNowComponent } from './JoinNowComponent'

const kLength = 'Must contain at least 8 characters'
const kShape = "No consecutive '.' allowed, and must be shorter than 65 characters"

test('whatever keeps the form from being sent is read out once at each attempt', async () => {
  const heard = jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls
  await render(
    <AppFrame>
      <JoinNowComponent onAccountCreationSuccess={jest.fn()} />
    </AppFrame>,
  )
  const fill = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text)
  const expected: string[][] = []
  const joinInVain = async (mistakes: string) => {
    await userEvent.press(screen.getByRole('button', { name: 'Join now' }))
    expected.push([mistakes])
    await waitFor(() => expect(heard).toEqual(expected))
  }
  await fill('First Name', 'Eve')
  await fill('Password', 'short1')
  await joinInVain(`Email field is required\n${kLength}`)
  await joinInVain(`Email field is required\n${kLength}`)
  await fill('Email', 'a..b@shop.test')
  await joinInVain(kLength)
  await fill('Password', 'longer12')
  await joinInVain(kShape)
  await joinInVain(kShape)
})
