import { render, screen } from '@testing-library/react-native'
import { Text } from '.'

test('a text comes from its key, else as given, else from the children', async () => {
  await render(
    <>
      <Text tx="common.signIn" text="Log in" />
      <Text tx="orderCarousel.itemOverflow" txOptions={{ count: 0 }} text="All shown" />
      <Text tx="orderCarousel.itemOverflow" txOptions={{ count: 0 }}>
        Nothing more
      </Text>
    </>,
  )
  expect(screen.getByText('Sign In')).toHaveStyle({
    fontFamily: 'Lexend-Light',
    fontSize: 16,
    color: '#222222',
  })
  expect(screen.getByText('All shown')).toBeOnTheScreen()
  expect(screen.getByText('Nothing more')).toBeOnTheScreen()
})

test('the strongest color wins', async () => {
  await render(
    <>
      <Text secondary accent text="accent" />
      <Text accent style={{ color: 'red' }} text="own" />
    </>,
  )
  expect(screen.getByText('accent')).toHaveStyle({ color: '#94005b' })
  expect(screen.getByText('own')).toHaveStyle({ color: 'red' })
})
