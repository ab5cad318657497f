import { sandbox } from '@test/sandbox'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { createGid } from '@/utils/ids'
import { appStore } from '../store'
import { syncLocalStylePreferences } from './personalizationActionFunctions'

const kPost = 'POST /personalization/v1/users/:userId/style-preferences'
const kAnswers = [{ promptId: 'gender', values: [{ optionId: 'menswear', selected: true }] }]

const handOver = () => syncLocalStylePreferences(appStore.dispatch, createGid('Customer', 7002))

test('the answers of a guest outlast a refused upload, and reach the account once', async () => {
  await setStorageItem(ContainerKeys.QuizResult, kAnswers)
  await sandbox.fault({ service: 'partner', operation: kPost, status: 500, times: 1 })
  await expect(handOver()).rejects.toThrow()
  expect(await getStorageItem(ContainerKeys.QuizResult)).toEqual(kAnswers)

  await sandbox.forgetRequests()
  await Promise.all([handOver(), handOver()])
  expect(await sandbox.requests('partner', kPost)).toMatchObject([{ body: kAnswers }])
  expect(await getStorageItem(ContainerKeys.QuizResult)).toEqual([])
})
