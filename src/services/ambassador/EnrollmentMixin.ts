import type { InfluencerEnrollment, SocialLink } from '@/types'
import { ambassadorIdOf, type Base, type Constructor, pathOf } from './Base'
import { assertInfluencerSuccessResponse, responseOf, withRefusalText, wrapFailure } from './failures'
import { enrollment } from './normalizers'

export const EnrollmentMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /** Nothing for a customer who has not joined. */
    fetchEnrollment(customerId: string, token: string): Promise<InfluencerEnrollment | undefined> {
      return wrapFailure('/accounts/:customerId', async () => {
        try {
          const response = await this.request('GET', pathOf('accounts', customerId), token)
          assertInfluencerSuccessResponse(response)
          return enrollment(response.data)
        } catch (error) {
          if (responseOf(error)?.status === 404) return undefined
          throw error
        }
      })
    }

    createEnrollment(customerId: string, token: string, socialLinks: SocialLink[]) {
      const create = async () => {
        const data = { ambassadorId: ambassadorIdOf(customerId), socialLinks }
        const response = await this.request('POST', pathOf('accounts', customerId), token, { data })
        assertInfluencerSuccessResponse(response)
        return enrollment(response.data)
      }
      return wrapFailure('createEnrollment', create, withRefusalText)
    }

    async updateInfluencerTerms(customerId: string, token: string) {
      await wrapFailure('/accounts/:customerId/terms', () =>
        this.request('PUT', pathOf('accounts', customerId, 'terms'), token, {
          data: { cashTermsOfUse: true },
        }),
      )
    }
  }
