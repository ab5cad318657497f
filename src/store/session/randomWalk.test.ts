import { sandbox } from '@test/sandbox'
import { shopifyDataSource } from '@/services/shopify'
import { PushChannel } from '@/types'
import { createGid, getCustomerResId } from '@/utils/ids'
import { renewReadings } from '@/utils/results'
import {
  editAccount,
  endSession,
  fetchAllOrders,
  login,
  logout,
  updatePassword,
} from '../account/accountActionFunctions'
import { addFavoriteProduct, removeFavoriteProduct } from '../favorites'
import { updateLoyaltyPreferences } from '../loyalty/emailPreferences'
import {
  createPushSubscription,
  deletePushSubscription,
  fetchPushSubscriptions,
} from '../loyalty/loyaltyActionFunctions'
import {
  createStylePreferences,
  fetchStylePreferences,
} from '../personalization/personalizationActionFunctions'
import { selectAccount, selectCustomerId, selectIsCustomerUnknown } from '../selectors'
import { appStore } from '../store'
import { keepSessionFresh } from './recovery'

// A longer walk: WALK_SEED=7 WALK_STEPS=2000
const kSteps = Number(process.env.WALK_STEPS ?? 120)
const kCustomers = { 7002: 'ana', 7003: 'ben', 7005: 'cleo' }
const kNames = Object.values(kCustomers)
const kProducts = [101, 104, 115]
const kElevenMinutes = 660_000

let seed = Number(process.env.WALK_SEED ?? 1)
function random() {
  seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0
  return seed / 2 ** 32
}
const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]!
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

const { dispatch, getState } = appStore
const numberOf = (gid?: string) => Number(getCustomerResId(gid ?? '')[0])
const violations: string[] = []
const story: string[] = []

// The network, in which answers overtake each other, get lost or are refused. It knows for whom each request is.
const realFetch = globalThis.fetch
const owners = new Map<string, string>()
let isReliable = true
let inFlight = 0

/** Whose data a request names, by their number, address or token */
function whomOf(text: string) {
  // A token or the id of a cart may hold the same digits by chance.
  const isNamed = ([id, name]: [string, string]) => new RegExp(`\\b(${id}\\b|${name}@)`).test(text)
  const [id, name] = Object.entries(kCustomers).find(isNamed) ?? []
  const [, owner] = [...owners].find(([token]) => text.includes(`"${token}"`)) ?? []
  return id ? name : owner
}

const kComingAndGoing = /customerAccessToken(Create|Delete|Renew)/

async function checkRequest(text: string) {
  const whom = whomOf(text)
  if (!whom || kComingAndGoing.test(text)) return
  // Whoever was there when it was asked may have gone by the next line.
  const before = [selectAccount(getState())?.email?.split('@')[0], ...passing]
  const token = (await shopifyDataSource.persistentStorage.getToken())?.token
  const present = [...before, token && owners.get(token), ...passing]
  if (!present.includes(whom))
    violations.push(`asks for ${whom}, not ${present}: ${text.slice(0, 200)}\n${story.slice(-8).join('\n')}`)
}

async function unreliableFetch(address: Parameters<typeof fetch>[0], request?: RequestInit) {
  const text = `${request?.method} ${address} ${request?.body}`
  if (text.includes('__sandbox')) return realFetch(address, request)
  inFlight += 1
  try {
    await checkRequest(text)
    if (!isReliable && random() < 0.08) throw new Error('Nothing was sent')
    const answer = await realFetch(address, request)
    const body = await answer.text()
    const [token] = /(?<="accessToken":")[^"]+/.exec(body) ?? []
    if (token) owners.set(token, whomOf(text) ?? '')
    await pause(pick([0, 0, 20, 60, 150]))
    if (!isReliable && random() < 0.08) throw new Error('No answer')
    return new Response(answer.status === 204 ? null : body, answer)
  } finally {
    inFlight -= 1
  }
}

/** What the app shows of whoever is there, and what the services hold of them. */
const shownOf = () => {
  const { account, favorites, loyalty, personalization } = getState()
  const on = Object.entries(loyalty.pushPreferences.value ?? {}).filter(([, { active }]) => active)
  return {
    firstName: account.data.value?.firstName,
    favorites: Object.keys(favorites.products.value ?? {}).sort(),
    push: on.map(([channel]) => channel).sort(),
    dailyFinds: loyalty.emailPreferences.value?.dailyFinds,
    points: loyalty.profile.value?.availablePoints,
    path: personalization.stylePreferences.value?.path,
  }
}
async function heldOf(id: number) {
  const { customers } = await sandbox.data({ customers: [{ id }] })
  const { firstName, favorites, push, emails, points, style } = customers![0]
  return {
    firstName,
    favorites: favorites.products.map((product: number) => createGid('Product', product)).sort(),
    push: [...push].sort(),
    dailyFinds: emails?.dailyFinds,
    points,
    path: style[0]?.values.find((value: { selected: boolean }) => value.selected)?.optionId,
  }
}

const answers = () => [
  { promptId: 'gender', values: [{ optionId: pick(['menswear', 'womenswear']), selected: true }] },
]

/** Whoever signs in or out may have their account looked at before or after the app knows them. */
const passing: string[] = []
const letPass = <T>(name: string, work: Promise<T>) => {
  passing.push(name)
  return work.finally(() => passing.splice(passing.indexOf(name), 1))
}

async function signIn() {
  const name = pick(kNames)
  const id = Number(Object.entries(kCustomers).find(([, one]) => one === name)![0])
  const { customers } = await sandbox.data({ customers: [{ id }] })
  const customer = await letPass(name, login(dispatch, `${name}@shop.test`, customers![0].password))
  if (selectCustomerId(getState()) === customer.customerId)
    await fetchPushSubscriptions(dispatch, customer.customerId)
}

let names = 0
/** What a member does. */
const presses: Record<string, (id: string) => Promise<unknown>> = {
  rename() {
    names += 1
    return editAccount(dispatch, { firstName: `Name${names}`, lastName: 'Reyes' })
  },
  changePassword: async (id) => {
    const { customers } = await sandbox.data({ customers: [{ id: numberOf(id) }] })
    names += 1
    return updatePassword(dispatch, customers![0].password, `Passw0rd${names}`)
  },
  turnOn: (id) => createPushSubscription(dispatch, pick(Object.values(PushChannel)), id),
  turnOff: (id) => deletePushSubscription(dispatch, pick(Object.values(PushChannel)), id),
  email: () => updateLoyaltyPreferences(dispatch, { dailyFinds: random() < 0.5 }),
  favor: (id) => {
    const product = { id: createGid('Product', pick(kProducts)), title: 'Some goods', images: [] }
    return addFavoriteProduct(dispatch, id, product as never)
  },
  unfavor: (id) => removeFavoriteProduct(dispatch, id, createGid('Product', pick(kProducts))),
  takeQuiz: (id) => createStylePreferences(dispatch, answers(), id),
  lookAtQuiz: (id) => fetchStylePreferences(dispatch, id),
  lookAtOrders: () => fetchAllOrders(dispatch),
  lookAtPush: (id) => fetchPushSubscriptions(dispatch, id),
}

let clock: jest.SpyInstance | undefined
async function comeBackLater() {
  const now = Date.now()
  clock?.mockRestore()
  clock = jest.spyOn(Date, 'now').mockReturnValue(now + kElevenMinutes)
  await renewReadings()
}

/** What comes and goes by itself, and who does. */
const events: Record<string, () => Promise<unknown>> = {
  signIn,
  signOut: () => letPass(selectAccount(getState())?.email?.split('@')[0] ?? '', logout(dispatch)),
  comeBackLater,
  comeBack: () => renewReadings(),
  async endSession() {
    const token = (await shopifyDataSource.persistentStorage.getToken())?.token
    const world = {
      query:
        'mutation ($token: String!) { customerAccessTokenDelete(customerAccessToken: $token) { deletedAccessToken } }',
    }
    if (token) await shopifyDataSource.client(world.query, { token })
  },
}

const running = new Set<Promise<unknown>>()
function begin(name: string, work: Promise<unknown>) {
  story.push(name)
  const ended = work.then(
    () => story.push(`  ${name} is done`),
    (error) => story.push(`  ${name} fails: ${error}`),
  )
  running.add(ended)
  ended.finally(() => running.delete(ended))
}

function takeStep() {
  const id = selectCustomerId(getState())
  if (!id || random() < 0.2) {
    const name = id ? pick(Object.keys(events)) : 'signIn'
    begin(name, events[name]!())
  } else {
    const name = pick(Object.keys(presses))
    begin(`${name} of ${numberOf(id)}`, presses[name]!(id))
  }
}

async function calmDown() {
  for (;;) {
    await Promise.all(running)
    await pause(10)
    if (running.size === 0 && inFlight === 0) return
  }
}

async function check() {
  const isPatient = !isReliable
  isReliable = true
  await calmDown()
  // What got lost is found out when the app comes back.
  if (isPatient || selectIsCustomerUnknown(getState())) {
    await comeBackLater()
    await calmDown()
  }
  const id = selectCustomerId(getState())
  const shown = JSON.stringify(shownOf())
  const held = id && JSON.stringify(await heldOf(numberOf(id)))
  if (id && shown !== held) violations.push(`shows ${shown}\nnot   ${held}\n${story.slice(-25).join('\n')}`)
  const token = await shopifyDataSource.persistentStorage.getToken()
  if (!id && token) violations.push(`keeps a token\n${story.slice(-25).join('\n')}`)
  story.length = 0
  isReliable = random() < 0.6
}

test(
  'the app shows what the services hold of whoever is there, and asks for nobody else',
  async () => {
    keepSessionFresh()
    shopifyDataSource.onSessionEnd = () => endSession(dispatch)
    globalThis.fetch = unreliableFetch
    await signIn()
    for (let step = 0; step < kSteps && violations.length < 3; step += 1) {
      takeStep()
      await pause(pick([0, 5, 30, 100]))
      if (random() < 0.15) await check()
    }
    await check()
    clock?.mockRestore()
    globalThis.fetch = realFetch
    expect(violations.join('\n\n')).toBe('')
  },
  kSteps * 1000,
)
