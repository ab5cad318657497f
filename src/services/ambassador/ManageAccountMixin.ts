import { Config } from '@/config'
import type { SocialLink, WithdrawalMethods } from '@/types'
import { type Base, type Constructor, pathOf } from './Base'
import { assertInfluencerSuccessResponse, withRefusalText, withStatusCode, wrapFailure } from './failures'
import { customLink, withdrawals } from './normalizers'

const kSocialsSource = '/accounts/:customerId/socials/:linkName'

export const ManageAccountMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /** Adds the account, or replaces the one of its channel. */
    async updateSocialLink(customerId: string, token: string, { link, channel }: SocialLink) {
      const path = pathOf('accounts', customerId, 'socials', channel)
      const update = () => this.request('PUT', path, token, { data: { link, channel } })
      await wrapFailure(kSocialsSource, update, withRefusalText)
    }

    async deleteSocialLink(customerId: string, token: string, channel: string) {
      const path = pathOf('accounts', customerId, 'socials', channel)
      await wrapFailure(kSocialsSource, () => this.request('DELETE', path, token))
    }

    /** Fails with the status code 400 for an address that is not the shop's. */
    createCustomLink(customerId: string, token: string, link: string) {
      const create = async () => {
        const path = pathOf('accounts', customerId, 'links')
        const response = await this.request('POST', path, token, { data: { link } })
        assertInfluencerSuccessResponse(response)
        return customLink(response.data)
      }
      return wrapFailure('/accounts/:customerId/links', create, withStatusCode)
    }

    fetchWithdrawals(customerId: string, token: string) {
      return wrapFailure('/accounts/:customerId/withdrawals', async () => {
        const response = await this.request('GET', pathOf('accounts', customerId, 'withdrawals'), token)
        return withdrawals(response.data)
      })
    }

    /** `code` is what the method's login page gave. */
    authorizeWithdrawalMethod(customerId: string, token: string, method: WithdrawalMethods, code: string) {
      return wrapFailure('PUT /accounts/:customerId/withdrawals/paypal/authorization', async () => {
        const path = pathOf('accounts', customerId, 'withdrawals', method.toLowerCase(), 'authorization')
        const data = { code, scope: Config.payPalLoginResource.authScopes }
        const response = await this.request('PUT', path, token, { data })
        assertInfluencerSuccessResponse(response)
        return withdrawals([response.data])
      })
    }

    async deleteWithdrawalMethod(customerId: string, token: string, method: WithdrawalMethods) {
      await wrapFailure('DELETE /accounts/:customerId/withdrawals/:withdrawalMethod', () =>
        this.request('DELETE', pathOf('accounts', customerId, 'withdrawals', method.toLowerCase()), token),
      )
    }
  }
