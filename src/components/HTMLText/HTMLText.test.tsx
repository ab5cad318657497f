import { render, screen } from '@testing-library/react-native'
import { HTMLText } from './HTMLText'
import { parseMarkup } from './parseMarkup'

test.each([
  {
    body: '<strikethrough>120</strikethrough> <strong>150 points</strong> earned',
    text: '120 150 points earned',
  },
  { body: 'Fish &amp; <em title="a > b">chips <i>to go</i></em>', text: 'Fish & chips to go' },
  { body: 'one<br>two <!-- not this -->&#8211; 3 < 4', text: 'one\ntwo – 3 < 4' },
  { body: 'safe<script>alert(1)</script><style>p{}</style> text', text: 'safe text' },
  { body: '</p>left <b>open', text: 'left open' },
])('$body reads $text', async ({ body, text }) => {
  await render(<HTMLText body={body} testID="text" />)
  expect(screen.getByTestId('text')).toHaveTextContent(text)
})

test('marks only what is marked', async () => {
  await render(<HTMLText body="<strikethrough>120</strikethrough> <strong>150</strong>" />)
  expect(screen.getByText('120')).toHaveStyle({ textDecorationLine: 'line-through' })
  expect(screen.getByText('150')).toHaveStyle({ fontWeight: '800' })
})

test('thousands of nested elements read as their text', async () => {
  await render(<HTMLText body={`${'<i>'.repeat(10_000)}deep`} testID="text" />)
  expect(screen.getByTestId('text')).toHaveTextContent('deep')
})

test.each(['<a', '<a "', 'a'])(
  'an unfinished tag with half a million characters of %s takes no minutes',
  (piece) => {
    const text = `<${piece.repeat(500_000 / piece.length)}`
    const start = performance.now()
    expect(parseMarkup(text)).toEqual([text])
    expect(performance.now() - start).toBeLessThan(10_000)
  },
)
