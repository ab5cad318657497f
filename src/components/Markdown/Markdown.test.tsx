import { NavigationContainer } from '@react-navigation/native'
import { render, screen } from '@testing-library/react-native'
import { typography } from '@/theme/typography'
import { Markdown } from './Markdown'

const show = (text: string) =>
  render(
    <NavigationContainer>
      <Markdown text={text} />
    </NavigationContainer>,
  )

test.each([
  { text: 'Earn **1.5 *points*** &amp; more \\*', lines: ['Earn 1.5 points & more *'] },
  { text: '# Title\n\n3. one\n4. two\n   - deep', lines: ['Title', '3.', 'one', '4.', 'two', '•', 'deep'] },
  { text: '| a | b |\n|---|---|\n| 1 | 2 |\n\n> `x < y`', lines: ['a', 'b', '1', '2', 'x < y'] },
  { text: '<script>steal()</script>\n\n<p>a</p>\n\nb <b onclick="x">c</b>', lines: ['a', 'b c'] },
  { text: 'a [](/nowhere)![picture](/b.png)b', lines: ['a b'] },
])('$text', async ({ text, lines }) => {
  await show(text)
  for (const line of lines) expect(screen.getByText(line)).toBeOnTheScreen()
  expect(screen.queryByText(/steal|onclick|nowhere/)).toBeNull()
  expect(screen.queryByRole('link')).toBeNull()
})

test('a link keeps the weight of the words around it', async () => {
  await show('**See [our *terms*](/terms)**')
  expect(screen.getByRole('link', { name: 'our terms' })).toHaveStyle(typography.bodySemiBold)
})
