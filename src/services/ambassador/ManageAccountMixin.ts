import { Config } from '@/config'
import type { SocialLink, WithdrawalMethods } from '@/types'
import type { Member } from './accessToken'
import { type Base, type Constructor, pathOf } from './Base'
import { assertInfluencerSuccessResponse, withRefusalText, withStatusCode, wrapFailure } from './failures'
import { customLink, withdrawals } from './normalizers'

const kSocialsSource = '/accounts/:customerId/socials/:linkName'

export const ManageAccountMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /** Adds the account, or replaces the one of its channel. */
    async updateSocialLink(member: Member, { link, channel }: SocialLink) {
      const path = pathOf('accounts', member, 'socials', channel)
      const update = () => this.request('PUT', path, member, { data: { link, channel } })
      await wrapFailure(kSocialsSource, update, withRefusalText)
    }

    async deleteSocialLink(member: Member, channel: string) {
      const path = pathOf('accounts', member, 'socials', channel)
      await wrapFailure(kSocialsSource, () => this.request('DELETE', path, member))
    }

    /** Fails with the status code 400 for an address that is not the shop's. */
    createCustomLink(member: Member, link: string) {
      const create = async () => {
        const path = pathOf('accounts', member, 'links')
        const response = await this.request('POST', path, member, { data: { link } })
        assertInfluencerSuccessResponse(response)
        return customLink(response.data)
      }
      return wrapFailure('/accounts/:customerId/links', create, withStatusCode)
    }

    fetchWithdrawals(member: Member) {
      return wrapFailure('/accounts/:customerId/withdrawals', async () => {
        const response = await this.request('GET', pathOf('accounts', member, 'withdrawals'), member)
        return withdrawals(response.data)
      })
    }

    /** `code` is what the method's login page gave. */
    authorizeWithdrawalMethod(member: Member, method: WithdrawalMethods, code: string) {
      return wrapFailure('PUT /accounts/:customerId/withdrawals/paypal/authorization', async () => {
        const path = pathOf('accounts', member, 'withdrawals', method.toLowerCase(), 'authorization')
        const data = { code, scope: Config.payPalLoginResource.authScopes }
        const response = await this.request('PUT', path, member, { data })
        assertInfluencerSuccessResponse(response)
        return withdrawals([response.data])
      })
    }

    async deleteWithdrawalMethod(member: Member, method: WithdrawalMethods) {
      await wrapFailure('DELETE /accounts/:customerId/withdrawals/:withdrawalMethod', () =>
        this.request('DELETE', pathOf('accounts', member, 'withdrawals', method.toLowerCase()), member),
      )
    }
  }
