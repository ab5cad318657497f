import { act, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { colors } from '@/theme/colors'
import { PasswordAcceptance } from './PasswordAcceptance'

test.each([
  ['abcd@123', colors.textSuccess],
  ['abcd|123', colors.textSecondary],
])('the length of %s is ticked off only when its characters are allowed', async (password, color) => {
  await render(<PasswordAcceptance password={password} hasErrors={false} />)
  expect(screen.getByText('Must contain at least 8 characters')).toHaveStyle({ color })
})

test('the rules that a password breaks are read out, and marked in words', async () => {
  jest.useFakeTimers()
  const say = jest.mocked(AccessibilityInfo.announceForAccessibility)
  const { rerender } = await render(<PasswordAcceptance password="secret" hasErrors={false} />)
  await rerender(<PasswordAcceptance password="secret" hasErrors />)
  await act(async () => jest.runOnlyPendingTimers())
  expect(say.mock.calls).toEqual([['Must contain at least one number\nMust contain at least 8 characters']])
  expect(screen.getAllByLabelText(/^(Done|Missing)$/).map(({ props }) => props.accessibilityLabel)).toEqual([
    'Done',
    'Missing',
    'Missing',
  ])
  jest.useRealTimers()
})
