import { render, screen } from '@testing-library/react-native'
import { colors } from '@/theme/colors'
import { PasswordAcceptance } from './PasswordAcceptance'

test.each([
  ['abcd@123', colors.textSuccess],
  ['abcd|123', colors.textSecondary],
])('the length of %s is ticked off only when its characters are allowed', async (password, color) => {
  await render(<PasswordAcceptance password={password} hasErrors={false} />)
  expect(screen.getByText('Must contain at least 8 characters')).toHaveStyle({ color })
})
