import { spawnSync } from 'node:child_process'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import example from '../../corvane.config.example.json'
import { sandboxConfig } from '../../sandbox/config'
import { readKeys } from './readKeys'

const folder = mkdtempSync(join(tmpdir(), 'corvane-keys-'))
const file = join(folder, 'keys.json')
afterAll(() => rmSync(folder, { recursive: true }))

const shop = { ...example, SHOPIFY_ACCESS_TOKEN: 'secret' }
const readTable = (keys: object) => {
  writeFileSync(file, JSON.stringify(keys))
  return readKeys(file)
}

const kAddress = 'must be a whole address that begins with https://'

test.each<[key: keyof typeof example | 'KVO_BUNDLE_PACKGE', value: unknown, mistake: string]>([
  ['KLAVIYO_API_KEY', undefined, 'is missing'],
  ['SHOPIFY_API_VERSION', 2022, 'must be a text in quotation marks'],
  ['SHOPIFY_API_VERSION', 'v1', 'must be a version such as 2022-10'],
  ['SHOPIFY_ACCESS_TOKEN', '', 'is empty, and the app cannot start without it'],
  ['KVO_SHOP_DOMAIN', '', 'is empty, and pages such as "Privacy Policy" are not found without it'],
  ['KVO_BUNDLE_PACKGE', 'com.example.shop', 'is no key that the app knows'],
  ['DATO_API_KEY', '0a1b2c', 'must have "Bearer " before it'],
  ['PARTNER_KEY', 'secret\n', 'must not begin or end with a blank'],
  ['PARTNER_KEY', 'sec\u200bret', 'has a character that cannot be seen'],
  ['SHOPIFY_URL', 'shop.example.com', kAddress],
  ['SHOPIFY_URL', 'https://https//shop.example.com', kAddress],
  ['PARTNER_URL', 'http://partner.example.com', kAddress],
  ['CHAT_URL', 'https://https://chat.example.com', kAddress],
  ['MIRAKL_URL', 'https://ads.example.com/', 'must not end with a slash'],
  ['KVO_SHOP_DOMAIN', 'shop.example.com', kAddress],
  ['KVO_SHOP_DOMAIN', 'http://192.168.1.5', kAddress],
  ['KVO_SHOP_DOMAIN', 'https://shop.example.com/', 'must not end with a slash'],
  [
    'BRANCH_LINK_DOMAIN',
    'https://go.example.com',
    'must be a bare host in small letters, such as go.example.com',
  ],
  ['KVO_DEEPLINK_SCHEME', 'my shop', 'must be one word in small letters, such as corvane'],
  ['KVO_DEEPLINK_SCHEME', 'https', 'must be one word in small letters, such as corvane'],
  ['KVO_BUNDLE_PACKAGE', 'shop', 'must be the name of a package, such as com.example.shop'],
  ['SENTRY_DSN', 'https://crash.example.com/1', 'must look like https://key@host/number'],
  ['SENTRY_DSN', 'https://key@crash.example.com', 'must look like https://key@host/number'],
])('%s may not be %j', (key, value, mistake) => {
  expect(() => readTable({ ...shop, [key]: value })).toThrow(
    new Error(`${file} has mistakes:\n  ${key} ${mistake}`),
  )
})

test.each([
  ['a shop that has only its store', shop],
  ['the sandbox', sandboxConfig(8080)],
  ['services on a machine nearby', { ...shop, PARTNER_URL: 'http://192.168.1.5:9000/api' }],
  ['addresses that may end with a slash', { ...shop, KVO_RETURNS_DOMAIN: 'https://returns.example.com/' }],
  ['a CMS', { ...shop, DATO_API_KEY: 'Bearer 0a1b2c' }],
  ['other programs too', { ...shop, SERVER_SECRET: 'secret' }],
  ['a crash service', { ...shop, SENTRY_DSN: 'https://0a1b@o1.ingest.example.com/42' }],
])('the keys of %s are taken as they are', (_, keys) => {
  expect(readTable(keys)).toEqual(keys)
})

test('the mark that some editors begin a file with does no harm', () => {
  writeFileSync(file, `\ufeff${JSON.stringify(shop)}`)
  expect(readKeys(file)).toEqual(shop)
})

test.each([
  ['a comma after the last value', '{\n  "A": "a",\n  "B": "b",\n}', 4, 1],
  ['no comma between two values', '{\n  "A": "a"\n  "B": "b"\n}', 3, 3],
  ['two commas', '{\n  "A": "a",,\n  "B": "b"\n}', 2, 12],
  ['a comma in place of a value', '{\n  "A": ,\n  "B": "b"\n}', 2, 8],
  ['a value without its first quotation mark', '{\n  "A": "\\"a",\n  "B": b"\n}', 3, 8],
  ['a path with single backslashes', '{\n  "A": "C:\\shop.json",\n  "B": "b"\n}', 2, 8],
  ['a comment', '{\n  "A": "a", // of the store\n  "B": "b"\n}', 2, 13],
  ['a missing first brace', '  "A": "a"\n}', 1, 3],
  ['a list in place of the table', '[{ "A": "a" }]', 1, 1],
  ['a table that is not there', 'null', 1, 1],
])('%s is found', (_, text, line, column) => {
  writeFileSync(file, text)
  expect(() => readKeys(file)).toThrow(`${file}, line ${line}, column ${column}: `)
})

const kTime = 60_000
const kConfiguration = ['-e', 'require("./app.config.js")']
const kPacking = ['node_modules/expo-constants/scripts/getAppConfig.js', '.', folder, 'android']

test.each([
  [
    'server with a mistake in its keys',
    file,
    ['sandbox/main.ts', '--config', file],
    `SHOPIFY_URL ${kAddress}`,
  ],
  ['build with a mistake in its keys', file, kConfiguration, `SHOPIFY_URL ${kAddress}`],
  ['build whose keys are not there', `${file}.bak`, kConfiguration, 'is missing'],
  ['native project without keys', 'corvane.config.example.json', [...kConfiguration, 'prebuild'], 'is empty'],
  ['package without keys', 'corvane.config.example.json', kPacking, 'is empty'],
  [
    'native project without the sender of its messages',
    file,
    [...kConfiguration, 'prebuild'],
    'GOOGLE_SERVICES_FILE names a file that is not there',
    { GOOGLE_SERVICES_FILE: 'gone.json' },
  ],
])(
  'no %s is begun',
  (_, config, args, mistake, keys: object = { SHOPIFY_URL: 'shop' }) => {
    writeFileSync(file, JSON.stringify({ ...shop, ...keys }))
    const { status, stderr } = spawnSync('node', args, {
      env: { ...process.env, CORVANE_CONFIG: config, PORT: '0' },
      encoding: 'utf8',
      timeout: kTime / 2, // a server would go on
    })
    expect(status).toBe(1)
    expect(stderr).toContain(config)
    expect(stderr).toContain(mistake)
  },
  kTime,
)
