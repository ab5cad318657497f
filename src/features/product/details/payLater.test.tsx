import { fireEvent, render, screen } from '@testing-library/react-native'
// biome-ignore lint/style/noRestrictedImports: the test plays a phone with large text
import { Dimensions, StyleSheet } from 'react-native'
import { Config } from '@/config'
import { makeCurrencyFromAmount } from '@/utils/money'
import { KlarnaOnsiteMessaging } from './KlarnaOnsiteMessaging'
import { promoPage } from './KlarnaPromoMessage'

jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 390, height: 844, scale: 2, fontScale: 1.3 })

const ownPage = `${Config.kvoDomain}/pages/pay-with-klarna`

test.each([
  ['/external?uri=%2Fpages%2Finfo', '/pages/info'],
  ['corvane://external?title=x&uri=https%3A%2F%2Fpay.test%2F%3Fa%3D1%26b%3D2', 'https://pay.test/?a=1&b=2'],
  ['/external?uri=javascript%3Aalert(1)', ownPage],
  ['/external?uri=http%3A%2F%2Fpay.test', ownPage],
  ['/external?uri=%E0%A4%A', ownPage],
  ['/external?uri=', ownPage],
  ['/pages/info', ownPage],
])('the promotion link %s opens %s', (link, page) => {
  expect(promoPage(link)).toBe(page)
})

test('the offer gets whole cents and the height that it needs, and none when it fails', async () => {
  const onError = jest.fn()
  const amount = makeCurrencyFromAmount('19.99')!
  await render(<KlarnaOnsiteMessaging amount={amount} onOSMViewError={onError} />)
  const [offer] = screen.container.queryAll(({ props }) => 'purchaseAmount' in props)
  expect(offer?.props).toMatchObject({ clientId: Config.klarna.clientId, purchaseAmount: '1999' })

  const frame = offer!.parent!
  const needs = (height: number) => fireEvent(frame, 'layout', { nativeEvent: { layout: { height } } })
  const minHeight = () => StyleSheet.flatten(frame.parent?.props.style).minHeight
  await needs(40)
  expect(minHeight()).toBe(52)
  await needs(0)
  expect(minHeight()).toBe(52)
  await fireEvent(offer!, 'error', { name: 'Unavailable', message: 'No offer' })
  expect(minHeight()).toBe(0)
  expect(onError).toHaveBeenCalled()
})
