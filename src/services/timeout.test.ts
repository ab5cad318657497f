/*
 * Checks that the clients of two services give up after their configured timeout when no answer
 * comes.
 */
import { sandbox } from '@test/sandbox'
import { Config } from '@/config'
import { AppConfigDocument } from './dato/sdk/generated/graphql'
import { createGraphQLClient } from './graphql'
import { PartnerDataSource } from './partner'

// The fault below has no limit of times, so it would also hold up the next case.
afterEach(() => sandbox.endFaults())

/**
 * Fifty milliseconds keep the test short, and the number reappears in the expected message.
 */
const partner = new PartnerDataSource({ ...Config.partnerResource, timeout: 50 })
const askCms = createGraphQLClient({ url: Config.datoCMS.uri, timeout: 50 })

test.each([
  ['partner', () => partner.fetchCategories()],
  ['cms', () => askCms(AppConfigDocument, {})],
] as const)('the %s service’s client waits as long as it is told to', async (service, ask) => {
  await sandbox.fault({ service, hold: true })
  await expect(ask()).rejects.toThrow('timeout of 50ms exceeded')
})
