import type { InfluencerEnrollment, SocialLink } from '@/types'
import type { Member } from './accessToken'
import { ambassadorIdOf, type Base, type Constructor, pathOf } from './Base'
import { assertInfluencerSuccessResponse, responseOf, withRefusalText, wrapFailure } from './failures'
import { enrollment } from './normalizers'

export const EnrollmentMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /** Nothing for a customer who has not joined. */
    fetchEnrollment(member: Member): Promise<InfluencerEnrollment | undefined> {
      return wrapFailure('/accounts/:customerId', async () => {
        try {
          const response = await this.request('GET', pathOf('accounts', member), member)
          assertInfluencerSuccessResponse(response)
          return enrollment(response.data)
        } catch (error) {
          if (responseOf(error)?.status === 404) return undefined
          throw error
        }
      })
    }

    createEnrollment(member: Member, socialLinks: SocialLink[]) {
      const create = async () => {
        const data = { ambassadorId: ambassadorIdOf(member), socialLinks }
        const response = await this.request('POST', pathOf('accounts', member), member, { data })
        assertInfluencerSuccessResponse(response)
        return enrollment(response.data)
      }
      return wrapFailure('createEnrollment', create, withRefusalText)
    }

    async updateInfluencerTerms(member: Member) {
      await wrapFailure('/accounts/:customerId/terms', () =>
        this.request('PUT', pathOf('accounts', member, 'terms'), member, {
          data: { cashTermsOfUse: true },
        }),
      )
    }
  }
