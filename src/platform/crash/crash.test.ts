import { init } from '@sentry/react-native'
import { crash } from '.'

test('no address of a request goes with a report', () => {
  crash.start({ dsn: '', environment: 'test', release: '1', dist: '1', extras: {} })
  const { beforeBreadcrumb, integrations } = jest.mocked(init).mock.lastCall![0]
  const url = 'https://partner.test/preferences?email=ana%40shop.test'
  const crumbs = [
    { type: 'http', category: 'xhr', data: { url } },
    { type: 'http', category: 'fetch', data: { url } },
    { category: 'console', message: url },
    { category: 'sentry.event', message: 'An earlier failure' },
  ]
  expect(crumbs.flatMap((crumb) => beforeBreadcrumb!(crumb) ?? [])).toEqual([crumbs[3]])
  expect(integrations).toMatchObject([{ options: { traceFetch: false, traceXHR: false } }])
})
