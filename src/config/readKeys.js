// Runs in Node, without a build: the Android configuration and the server read their keys with it.
const { existsSync, readFileSync } = require('node:fs')
const example = require('../../corvane.config.example.json')
const { kRequiredKeys } = require('./requiredKeys')

const kKnownKeys = [...Object.keys(example), 'KVO_VERSION_NAME'] // the build itself adds the last one
const firstWord = (key) => key.split('_')[0]
const kFirstWords = kKnownKeys.map(firstWord)

const kNoStart = 'is empty, and the app cannot start without it'
/** What else is empty is a service that the shop does without. */
const kEmpty = {
  KVO_SHOP_DOMAIN: 'is empty, and pages such as "Privacy Policy" are not found without it',
  SHOPIFY_ACCESS_TOKEN: kNoStart,
  SHOPIFY_API_VERSION: kNoStart,
  SHOPIFY_URL: kNoStart,
}

const kHost = '(?!https?/)[\\p{L}\\w-]+(\\.[\\p{L}\\w-]+)*'
const address = (unencryptedHost) => ({
  pattern: new RegExp(`^(https://${kHost}|http://(${unencryptedHost}))(:\\d+)?([/?]\\S*)?$`, 'u'),
  mistake: 'must be a whole address that begins with https://',
})
const kLocalhost = '([\\w-]+\\.)*localhost'
const service = address(`${kLocalhost}|[\\d.]+`)
/** The app opens no unencrypted page but those of the machine that it runs on. */
const page = address(kLocalhost)
/** Of an address that a path is put behind */
const openEnd = { pattern: /[^/]$/, mistake: 'must not end with a slash' }
/** Android compares hosts and schemes letter by letter. */
const host = {
  pattern: /^([a-z\d-]+\.)+([a-z][a-z\d-]*|localhost:\d+)$/,
  mistake: 'must be a bare host in small letters, such as go.example.com',
}
const scheme = {
  pattern: /^(?!https?$)[a-z][a-z\d+.-]*$/,
  mistake: 'must be one word in small letters, such as corvane',
}
const packageName = {
  pattern: /^[a-z]\w*(\.[a-z]\w*)+$/i,
  mistake: 'must be the name of a package, such as com.example.shop',
}
/** By any other the crash service's native half ends the app at its start. */
const crashAddress = {
  pattern: /^https?:\/\/\w+(:\w*)?@[\w.-]+(:\d+)?\/(\S+\/)?\d+$/,
  mistake: 'must look like https://key@host/number',
}
/** `sandbox-cms` is the sandbox's. */
const cmsKey = { pattern: /^(Bearer \S+|sandbox-cms)$/, mistake: 'must have "Bearer " before it' }
const version = { pattern: /^(\d{4}-\d\d|unstable)$/, mistake: 'must be a version such as 2022-10' }

const kRules = {
  AMBASSADOR_URL: [service],
  BRANCH_LINK_DOMAIN: [host],
  BRANCH_ALT_LINK_DOMAIN: [host],
  BRANCH_CTD_DOMAIN: [host],
  BRANCH_DEFAULT_LINK_DOMAIN: [host],
  BRANCH_DEFAULT_ALT_LINK_DOMAIN: [host],
  CHAT_URL: [service],
  DATO_API_KEY: [cmsKey],
  DATO_URL: [service],
  FAVORITES_URL: [service],
  FITPREDICTOR_URL: [service],
  KVO_BA_DOMAIN: [page],
  KVO_BUNDLE_PACKAGE: [packageName],
  KVO_CDN_URL: [service, openEnd],
  KVO_CENTERS_URL: [page, openEnd],
  KVO_CORPORATE_URL: [page, openEnd],
  KVO_DEEPLINK_SCHEME: [scheme],
  KVO_INSTAGRAM_URL: [page],
  KVO_RETURNS_DOMAIN: [page],
  KVO_SHOP_DOMAIN: [page, openEnd],
  MIRAKL_URL: [service, openEnd],
  NOSTO_URL: [service],
  PARTNER_URL: [service],
  PAYPAL_LOGIN_RETURN_URL: [page],
  PAYPAL_LOGIN_URL: [page, openEnd],
  SENTRY_DSN: [crashAddress],
  SHOPIFY_API_VERSION: [version],
  SHOPIFY_URL: [service],
}

function mistakeIn(key, value) {
  if (!kKnownKeys.includes(key) && kFirstWords.includes(firstWord(key))) return 'is no key that the app knows'
  if (value === undefined) return 'is missing'
  if (typeof value !== 'string') return 'must be a text in quotation marks'
  if (value === '') return kEmpty[key]
  if (value !== value.trim()) return 'must not begin or end with a blank'
  if (/\p{C}/u.test(value)) return 'has a character that cannot be seen'
  return kRules[key]?.find(({ pattern }) => !pattern.test(value))?.mistake
}

const kText = String.raw`"(?:[^"\\\n\t]|\\(?:["\\/bfnrt]|u[\da-fA-F]{4}))*"`
const kSoundStart = new RegExp(
  String.raw`^\s*(\{(\s*${kText}\s*:\s*${kText}\s*,)*(\s*${kText}(\s*:(\s*${kText})?)?)?\s*)?`,
)

/** The parser tells the place of some mistakes only. */
function placeOfMistake(text) {
  const lines = kSoundStart.exec(text)[0].split('\n')
  return `line ${lines.length}, column ${lines.at(-1).length + 1}`
}

/**
 * The table of keys in a file. Throws when the app could not start with it, or something of it would be missing without
 * a word. No value is told: most are secret.
 * @param {string} file
 * @returns {Record<string, string>}
 */
exports.readKeys = (file) => {
  if (!existsSync(file)) {
    throw new Error(`${file} is missing: copy corvane.config.example.json and fill it in`)
  }
  const text = readFileSync(file, 'utf8').replace(/^\ufeff/, '') // some editors begin with this mark
  let keys
  try {
    if (text.trim().startsWith('{')) keys = JSON.parse(text)
  } catch {}
  if (!keys) {
    const place = `${file}, ${placeOfMistake(text)}`
    throw new Error(
      `${place}: a brace, comma, colon or quotation mark is wrong or missing, or there is a comment or a single \\`,
    )
  }
  const mistakes = [...new Set([...kRequiredKeys, ...Object.keys(keys)])].flatMap((key) => {
    const mistake = mistakeIn(key, keys[key])
    return mistake ? `  ${key} ${mistake}` : []
  })
  if (mistakes.length) throw new Error([`${file} has mistakes:`, ...mistakes].join('\n'))
  return keys
}
