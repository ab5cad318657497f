/*
 * Binds each generated GraphQL document to a typed function, so that callers name an operation and
 * pass variables. All calls run through one wrapper, which learns the operation's name and kind
 * and decides when the request is sent. That makes it the single place for work that concerns
 * every operation, such as adding headers.
 */
import type { GraphQLClient } from '../../graphql'
import * as documents from './generated/graphql'

type RequestHeaders = Record<string, string>
type Document<Result, Variables> = documents.TypedDocumentString<Result, Variables>
type Kind = 'mutation' | 'query'

/** Runs around every operation; it may add headers. */
export type OperationWrapper = <Result>(
  action: (headers?: RequestHeaders) => Promise<Result>,
  operationName: string,
  kind: Kind,
) => Promise<Result>

/**
 * Sends at once and adds nothing, so only the caller's headers go along.
 */
const defaultWrapper: OperationWrapper = (action) => action()

/** The operations of the commerce service, by name. Each gives the answer's `data`. */
export function getSdk(client: GraphQLClient, wrapper = defaultWrapper) {
  // Works in three steps: the kind is fixed first, then the name and document, and the last
  // function is what callers use. Nothing is sent until the wrapper runs its action, and each run
  // sends a request of its own. The wrapper's headers are spread last, so they win: a caller's {
  // a: '1' } and a wrapper's { a: '2' } send '2'. Either may be undefined, which spreads to
  // nothing.
  const operation =
    (kind: Kind) =>
    <Result, Variables extends object>(operationName: string, document: Document<Result, Variables>) =>
    (variables: Variables, headers?: RequestHeaders): Promise<Result> =>
      wrapper((more) => client(document, variables, { ...headers, ...more }), operationName, kind)
  const mutation = operation('mutation')
  const query = operation('query')

  // The name is given as plain text beside the document, and the compiler does not check that the
  // two agree. The same goes for the kind: a mutation bound with query would still compile, but
  // the wrapper would be told the wrong kind. Result and variables, in contrast, are inferred from
  // the document, so they follow the generated types.
  return {
    cartAttributesUpdate: mutation('cartAttributesUpdate', documents.CartAttributesUpdateDocument),
    cartBuyerIdentityUpdate: mutation('cartBuyerIdentityUpdate', documents.CartBuyerIdentityUpdateDocument),
    cartCreate: mutation('cartCreate', documents.CartCreateDocument),
    cartDiscountCodesUpdate: mutation('cartDiscountCodesUpdate', documents.CartDiscountCodesUpdateDocument),
    cartLinesAdd: mutation('cartLinesAdd', documents.CartLinesAddDocument),
    cartLinesRemove: mutation('cartLinesRemove', documents.CartLinesRemoveDocument),
    cartLinesUpdate: mutation('cartLinesUpdate', documents.CartLinesUpdateDocument),
    cartUserTokenSet: mutation('cartUserTokenSet', documents.CartUserTokenSetDocument),
    customerAccessTokenCreate: mutation(
      'customerAccessTokenCreate',
      documents.CustomerAccessTokenCreateDocument,
    ),
    customerAccessTokenDelete: mutation(
      'customerAccessTokenDelete',
      documents.CustomerAccessTokenDeleteDocument,
    ),
    customerAccessTokenRenew: mutation(
      'customerAccessTokenRenew',
      documents.CustomerAccessTokenRenewDocument,
    ),
    customerAddressCreate: mutation('customerAddressCreate', documents.CustomerAddressCreateDocument),
    customerAddressDelete: mutation('customerAddressDelete', documents.CustomerAddressDeleteDocument),
    customerAddressUpdate: mutation('customerAddressUpdate', documents.CustomerAddressUpdateDocument),
    customerCreate: mutation('customerCreate', documents.CustomerCreateDocument),
    customerDefaultAddressUpdate: mutation(
      'customerDefaultAddressUpdate',
      documents.CustomerDefaultAddressUpdateDocument,
    ),
    customerRecover: mutation('customerRecover', documents.CustomerRecoverDocument),
    customerUpdate: mutation('customerUpdate', documents.CustomerUpdateDocument),
    cartById: query('cartById', documents.CartByIdDocument),
    cartDiscountCodesByCartId: query(
      'cartDiscountCodesByCartId',
      documents.CartDiscountCodesByCartIdDocument,
    ),
    addressById: query('addressById', documents.AddressByIdDocument),
    customer: query('customer', documents.CustomerDocument),
    customerOrderHistory: query('customerOrderHistory', documents.CustomerOrderHistoryDocument),
    savedAddresses: query('savedAddresses', documents.SavedAddressesDocument),
    orderDetailsById: query('orderDetailsById', documents.OrderDetailsByIdDocument),
    product: query('product', documents.ProductDocument),
    productByVariantId: query('productByVariantId', documents.ProductByVariantIdDocument),
    productsByIds: query('productsByIds', documents.ProductsByIdsDocument),
  }
}

/**
 * Derived from the returned object, so an operation added above is part of the type without
 * further work.
 */
export type ShopifySdk = ReturnType<typeof getSdk>
