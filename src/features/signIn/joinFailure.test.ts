import { GraphQLRequestError } from '@/services/graphql'
import { ShopifyAPIError } from '@/services/shopify'
import { HttpError } from '@/utils/http'
import { explainJoinFailure } from './joinFailure'

const refusal = (customerUserErrors: { field?: string[]; message: string }[]) =>
  new ShopifyAPIError('register', 'Unable to create account', { customerUserErrors, userErrors: [] })
const taken = { field: ['input', 'email'], message: 'Taken' }

test.each([
  ['a field', refusal([taken]), { fields: { email: 'Taken' } }],
  [
    'a field and the rest',
    refusal([taken, { message: 'Closed' }, { field: ['input', 'phone'], message: 'No phone' }]),
    { fields: { email: 'Taken' }, banner: 'Closed\nNo phone' },
  ],
  ['nothing', refusal([]), { banner: '[register]: Unable to create account' }],
  [
    'the whole request',
    new GraphQLRequestError({
      response: { status: 200, errors: [{ message: 'Throttled' }] },
      request: { query: '', variables: {} },
    }),
    { banner: 'Throttled' },
  ],
  ['nobody, for want of an answer', new HttpError('Network Error'), { banner: 'Something went wrong!' }],
  [
    'a service that is down',
    new GraphQLRequestError({ response: { status: 500 }, request: { query: '', variables: {} } }),
    { banner: 'Something went wrong!' },
  ],
  ['no reason', undefined, { banner: 'Something went wrong...' }],
])('a refusal of %s is told where it belongs', (_, error, explanation) => {
  expect(explainJoinFailure(error)).toEqual(explanation)
})
