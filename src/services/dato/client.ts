import { QueryClient } from '@tanstack/react-query'
import { Config } from '@/config'
import { withoutNulls } from '@/utils/answers'
import { HttpTimeoutError } from '@/utils/http'
import { keepFresh } from '@/utils/results'
import { createGraphQLClient, type GraphQLClient } from '../graphql'

const { uri, apiKey, environment } = Config.datoCMS

const ask = createGraphQLClient({
  url: uri,
  headers: {
    Authorization: apiKey,
    // Records that fail the editors' own rules are left out.
    'X-Exclude-Invalid': 'true',
    // A browser ignores this one.
    ...(Config.bundlePackage && { Referer: Config.bundlePackage }),
    ...(environment && { 'X-Environment': environment }),
  },
})

/** An empty place in a list would cost the whole record. */
export const askDato: GraphQLClient = async (...request) => withoutNulls(await ask(...request))

const kRetries = 2
const kFirstPause = 500

/** The app's one memory of the CMS: what was answered stays for the run of the app. */
export const datoQueryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: Number.POSITIVE_INFINITY,
      gcTime: Number.POSITIVE_INFINITY,
      networkMode: 'always',
      // Only a browser would do it by itself, see `keepFresh`.
      refetchOnWindowFocus: false,
      // Whoever has waited for the whole time-out shall not wait for another one.
      retry: (failures, error) => failures < kRetries && !(error instanceof HttpTimeoutError),
      retryDelay: (failures) => kFirstPause * 2 ** failures,
    },
  },
})

// What is on show and could not be had
keepFresh({
  renew: () =>
    datoQueryClient.refetchQueries(
      { type: 'active', predicate: ({ state }) => state.status === 'error' },
      { cancelRefetch: false },
    ),
})
