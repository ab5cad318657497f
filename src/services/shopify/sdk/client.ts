/*
 * Builds the GraphQL endpoint from the configuration and ties the named operations to a client for
 * it.
 */
import { createHttpClient, type HttpClient } from '@/utils/http'
import { createGraphQLClient } from '../../graphql'
import type { ShopifyConfig } from '../config'
import { getSdk } from './operations'

/**
 * A network client from the configuration is used as it is: the base URL and the token header
 * below are not added to it.
 */
export const getNetwork = (endpoint: string, config: ShopifyConfig): HttpClient =>
  config.networkClient ??
  createHttpClient({
    baseURL: endpoint,
    headers: {
      Accept: 'application/json',
      'X-Shopify-Storefront-Access-Token': config.storefrontAccessToken,
    },
  })

/** The one connection to the commerce service: its operations, and the client under them. */
export function createShopifySdk(config: ShopifyConfig) {
  // Only the origin counts; a path in baseURL is dropped.
  const endpoint = `${new URL(config.baseURL).origin}/api/${config.apiVersion}/graphql.json`
  const client = createGraphQLClient({ url: endpoint, network: getNetwork(endpoint, config) })
  return [getSdk(client), client] as const
}
