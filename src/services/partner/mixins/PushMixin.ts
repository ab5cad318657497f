import { device } from '@/platform/device'
import type { PushChannel, PushSubscriptions } from '@/types'
import { pathSegment } from '@/utils/http'
import { type Base, type Constructor, userIdOf } from '../Base'
import { assertSuccessfulPartnerResponse } from '../failures'
import { pushSubscriptions } from '../normalizers/pushSubscriptions'

const kPath = '/customers/push-notifications'
const userPath = (customerId: string) => `${kPath}/${pathSegment(userIdOf(customerId) ?? '')}`

export const PushMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    async fetchPushSubscriptions(customerId: string): Promise<PushSubscriptions> {
      const response = await this.loyaltyRequest('GET', `${userPath(customerId)}?idType=user`)
      assertSuccessfulPartnerResponse(response)
      return pushSubscriptions(response.data)
    }

    /** Gives back the one new subscription. */
    async createPushSubscription(channelId: PushChannel, customerId: string): Promise<PushSubscriptions> {
      const { platform, maker, model } = device
      const data = {
        userId: userIdOf(customerId),
        channelId,
        devices: [{ deviceId: model, os: platform, deviceLabel: `${maker} - ${model}` }],
      }
      const response = await this.loyaltyRequest('POST', kPath, { data })
      assertSuccessfulPartnerResponse(response)
      return pushSubscriptions([response.data])
    }

    async deletePushSubscription(channelId: PushChannel, customerId: string): Promise<void> {
      const path = `${userPath(customerId)}/${pathSegment(channelId)}?idType=user`
      await this.loyaltyRequest('DELETE', path)
    }
  }
