import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { render, screen } from '@testing-library/react-native'
import { descriptionBlocks } from './descriptionBlocks'
import { ProductDescription } from './ProductDescription'

const asText = (html: string) => {
  const text = (node: ReturnType<typeof descriptionBlocks>[number]['content'][number]): string => {
    if (typeof node === 'string') return node
    return node.tag === 'br' ? '\n' : node.children.map(text).join('')
  }
  return descriptionBlocks(html).map(({ content, marker }) => [marker, content.map(text).join('').trim()])
}

test.each([
  ['plain text', [[undefined, 'plain text']]],
  [
    '<p>Soft\n  wool.</p>\n<p>Warm <b>and</b> light.<br> Always.</p>',
    [
      [undefined, 'Soft wool.'],
      [undefined, 'Warm and light.\nAlways.'],
    ],
  ],
  [
    '<ul><li>One</li> <li><p>Two</p><p>more</p></li></ul>',
    [
      ['•', 'One'],
      ['•', 'Two'],
      ['', 'more'],
    ],
  ],
  [
    '<ol><li>First</li><li>Second</li></ol>',
    [
      ['1.', 'First'],
      ['2.', 'Second'],
    ],
  ],
  [
    '<div><script>alert(1)</script><iframe src="x">no</iframe><img src=x onerror=alert(1)>Safe</div>',
    [[undefined, 'Safe']],
  ],
  [
    '<span><p>One</p><p>Two</p></span>',
    [
      [undefined, 'One'],
      [undefined, 'Two'],
    ],
  ],
  ['', []],
])('%s becomes %j', (html, blocks) => {
  expect(asText(html)).toEqual(blocks)
})

test('only links to safe pages can be pressed', async () => {
  const links = [
    'https://care.test/wool?a=1&amp;b=2',
    'http://care.test',
    'javascript:alert(1)',
    '/pages/faq',
  ]
  const description = links.map((href) => `<p><a class="x" href="${href}">${href}</a></p>`).join('')
  const Stack = createNativeStackNavigator()
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="product">{() => <ProductDescription description={description} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  expect(screen.getAllByRole('link')).toHaveLength(1)
  expect(screen.getByRole('link')).toHaveTextContent('https://care.test/wool?a=1&b=2')
})
