/*
 * Answers the app's GraphQL queries for editorial content from the records in the sandbox's world.
 * A record is found by its id, either a plain name or a kind and a name such as
 * "landingPage/summer", and resolvers fill in what the data may leave out: ids, names, picture
 * addresses and sizes. The schema is built once when the module loads and holds no records; each
 * request brings its sandbox as context. Headers are checked before a query is run.
 */
import type { GraphQLResolveInfo, ResponsePath } from 'graphql'
import { requireHeader } from '../check.ts'
import { pictureSize } from '../cms/pictureSize.ts'
import { sandboxConfig } from '../config.ts'
import { answerGraphql, graphqlFault, graphqlOperation, loadSchema, type Resolvers } from '../graphql.ts'
import { drawnPicture } from '../images/addresses.ts'
import type { CmsRecord, Sandbox, Service } from '../types.ts'

/**
 * Each name is at once a root field of the schema and the id of the record that answers it.
 */
const kSingleRecords = [
  'appConfig',
  'urlConfig',
  'homeScreen',
  'azScreen',
  'categoryMenu',
  'collectionScreen',
  'dealsScreen',
  'livestreamSpotlight',
  'deliveryReturnsMessage',
  'klarnaPromo',
  'quiz',
  'rewardsFaq',
  'brandAmbassador',
  'influencerFaq',
]

/** All records of a kind, such as "prompt/1", in the order in which they came. */
const recordsOf = ({ world }: Sandbox, kind: string) =>
  [...world.cms.values()].filter((record) => record.id.startsWith(`${kind}/`))

/**
 * A filter left out makes the key "landingPage/undefined", which finds nothing and so ends as
 * null.
 */
const found = ({ world }: Sandbox, kind: string, id: string) => world.cms.get(`${kind}/${id}`) ?? null

/** Without a date of its own a record is as new as its place in the data says. */
const updatedAt = (record: CmsRecord) =>
  Date.parse(String(record._updatedAt ?? '')) || Number.MAX_SAFE_INTEGER
/**
 * Undated records tie in the sort, which is stable, so the reversal before it puts the latest
 * first: a, b, c becomes c, b, a. They also come ahead of dated ones. Reversing in place is
 * harmless because recordsOf returns a new array.
 */
const newestFirst = (records: CmsRecord[]) =>
  records.reverse().sort((one, other) => updatedAt(other) - updatedAt(one))

/**
 * Walks from the field back to the root. The first item of a carousel gets
 * "/homeScreen/promoCarousel/0" as its id, since ownId starts at the parent and so leaves out the
 * id field itself.
 */
const pathText = (path?: ResponsePath): string => (path ? `${pathText(path.prev)}/${path.key}` : '')
/** Records within others need no id in the data: their place is one. */
const ownId = (record: { id?: string }, _: unknown, __: Sandbox, info: GraphQLResolveInfo) =>
  record.id ?? pathText(info.path.prev)

/** What a record of several of a kind is asked for by, unless its data says otherwise: "summer" of "landingPage/summer". */
const ownName =
  (field: string) =>
  ({ id, [field]: given }: Partial<CmsRecord>) =>
    given === undefined ? id?.split('/').slice(1).join('/') : given

type Picture = string | { url?: string | null; width?: number; height?: number }
type ImgixParams = Record<string, string | number | string[]>

/** `?ar=7%3A10&auto=format&w=196.5`, in the order of the alphabet. */
function withParams(url: string, params: ImgixParams = {}) {
  // A list is joined with commas before it is encoded, so ['a', 'b'] becomes a%2Cb.
  const query = Object.entries(params)
    .sort(([one], [other]) => (one < other ? -1 : 1))
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')
  if (!query) return url
  // An address that already has a query is extended with "&", since a second "?" would not start a
  // new one.
  return `${url}${url.includes('?') ? '&' : '?'}${query}`
}

const isAddress = (text: string) => /^https?:\/\//.test(text)
const addressOf = (picture: Picture, origin: string) => {
  if (typeof picture !== 'string') return picture.url
  // A text that is no web address, such as "a red dress", describes a picture to be drawn.
  return isAddress(picture) ? picture : drawnPicture(origin, picture)
}
const sizeOf = (picture: Picture) => (typeof picture === 'string' ? pictureSize(picture) : picture)

const resolvers: Resolvers<Sandbox> = {
  Query: {
    ...Object.fromEntries(
      kSingleRecords.map((name) => [
        name,
        (_: unknown, __: unknown, { world }: Sandbox) => world.cms.get(name) ?? null,
      ]),
    ),
    landingPage: (_, { filter }, sandbox) => found(sandbox, 'landingPage', filter?.landingId?.eq),
    storefront: (_, { filter }, sandbox) => found(sandbox, 'storefront', filter?.storefrontId?.eq),
    vendor: (_, { filter }, sandbox) => found(sandbox, 'vendor', filter?.vendorId?.eq),
    // Without `first` the slice runs to the end and returns all swatches.
    allColorSwatches: (_, { first }, sandbox) => recordsOf(sandbox, 'colorSwatch').slice(0, first),
    allShoppingAssistantPrompts: (_, { first, orderBy }, sandbox) => {
      const newest = newestFirst(recordsOf(sandbox, 'prompt'))
      return (orderBy?.includes('_updatedAt_ASC') ? newest.reverse() : newest).slice(0, first)
    },
  },
  LandingPageRecord: { landingId: ownName('landingId') },
  StorefrontRecord: { storefrontId: ownName('storefrontId') },
  VendorRecord: { vendorId: ownName('vendorId') },
  ColorSwatchRecord: { value: ownName('value') },
  FileField: {
    id: (picture: Picture, _, { origin }) => addressOf(picture, origin) ?? '',
    url: (picture: Picture, { imgixParams }, { origin }) => {
      const address = addressOf(picture, origin)
      // A picture without an address keeps its null or empty value, with no parameters attached.
      return address ? withParams(address, imgixParams) : address
    },
    width: (picture: Picture) => sizeOf(picture).width,
    height: (picture: Picture) => sizeOf(picture).height,
  },
}

const schema = loadSchema('cms.graphql', resolvers)
// The id resolver is attached here by type name, so a new type ending in Record gets it without an
// entry in resolvers. Records that have an id keep it.
for (const type of Object.values(schema.getTypeMap())) {
  if ('getFields' in type && type.name.endsWith('Record')) {
    const { id } = type.getFields()
    if (id && 'resolve' in id) id.resolve = ownId
  }
}

/** Texts, pictures and the arrangement of screens, as editors keep them. */
export const cms: Service = {
  name: 'cms',
  basePath: '/cms',
  operation: graphqlOperation,
  answer(request, sandbox) {
    const { DATO_API_KEY, DATO_ENVIRONMENT } = sandboxConfig(sandbox.port)
    requireHeader(request, 'Authorization', DATO_API_KEY!)
    requireHeader(request, 'X-Exclude-Invalid', 'true')
    requireHeader(request, 'X-Environment', DATO_ENVIRONMENT!)
    return answerGraphql(request, { schema, context: sandbox })
  },
  faultAnswer: graphqlFault,
}
