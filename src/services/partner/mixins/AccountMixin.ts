/*
 * Registers and deletes customers and handles their loyalty profile, message subscriptions,
 * rewards and referrals. An operation builds its path or body, sends it through `request`, has the
 * answer checked and, where it returns something typed, passes the data through a normalizer.
 * Customer ids go through `userIdOf` first, since the service knows customers by its own number.
 * The wrapper around an operation decides what its caller sees of a failure; `applyReward` and
 * `applyReferral` have none and let errors through unchanged.
 */
import {
  type CommunicationPreferences,
  type CustomerLoyalty,
  type CustomerRecord,
  type LoyaltyHistoryPage,
  type LoyaltyHistoryQuery,
  LoyaltyPreferencesSource,
  type LoyaltySocialNetwork,
  type LoyaltyStaticConfig,
} from '@/types'
import { reportError } from '@/utils/errors'
import { pathSegment } from '@/utils/http'
import { type Base, type Constructor, userIdOf } from '../Base'
import { assertSuccessfulPartnerResponse, classifyFailure, nameFailure, wrapFailure } from '../failures'
import { communicationPreferences } from '../normalizers/communicationPreferences'
import { customerAnniversary, customerBirthday, customerLoyalty } from '../normalizers/customerLoyalty'
import { loyaltyHistory } from '../normalizers/loyaltyHistory'
import { loyaltyStaticConfig } from '../normalizers/loyaltyStaticConfig'
import { PartnerAPIError } from '../PartnerAPIError'
import { historyQuery } from '../requests/historyQuery'
import {
  communicationPreferenceRequest,
  customerLoyalty as customerLoyaltyRequest,
  type PreferencesChange,
} from '../requests/loyaltyRequests'

/**
 * The empty string stands in when `userIdOf` finds no number. For customer 7002 and the rest
 * `/loyalty` the result is `/partner/users/7002/loyalty`.
 */
const userPath = (customerId: string, rest = '') =>
  `/partner/users/${pathSegment(userIdOf(customerId) ?? '')}${rest}`

/** Addresses without a marketing profile, and addresses that may not have one. */
const kNoPreferencesStatuses = [404, 451]

/**
 * The type parameter keeps the type of the class passed in, so what inner mixins have added stays
 * visible on the result.
 */
export const AccountMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    async register(customer: CustomerRecord, hasOptedOut = false): Promise<unknown> {
      const { customerId, email, firstName } = customer
      // This comes before `nameFailure`, so nothing is sent and the error bears the name
      // `register`. As the method is async, the caller gets a rejected promise and not a
      // synchronous throw.
      if (!customerId) throw new PartnerAPIError('register', { message: 'customerId is missing from user' })
      return nameFailure('POST /partner/loyalty/user', async () => {
        const data = { email, firstName, hasOptedOut, isMobile: true, userId: userIdOf(customerId) }
        const response = await this.request('POST', '/partner/loyalty/user', { data })
        assertSuccessfulPartnerResponse(response)
        // The data go back without a normalizer, hence the return type `unknown`: a caller has to
        // examine them before use.
        return response.data
      })
    }

    deleteAccount(customerId: string, accessToken: string): Promise<void> {
      return nameFailure('DELETE /partner/users/:userId', async () => {
        const params = { access_token: accessToken }
        // With `false` an answer without a body, such as 204, counts as success; an error status
        // still throws.
        assertSuccessfulPartnerResponse(await this.request('DELETE', userPath(customerId), { params }), false)
      })
    }

    updateCustomerLoyalty(customerId: string, changes: Partial<CustomerLoyalty>): Promise<CustomerLoyalty> {
      return nameFailure('PATCH /partner/users/:userId/loyalty', async () => {
        const data = customerLoyaltyRequest(changes)
        const response = await this.request('PATCH', userPath(customerId, '/loyalty'), { data })
        assertSuccessfulPartnerResponse(response)
        // The result is read from the answer, not merged from the changes here, so an answer
        // without a body is a failure even if its status is fine.
        return customerLoyalty(response.data)
      })
    }

    /** Fails with the status code 404 for a customer who has not joined the program. */
    fetchCustomerLoyalty(customerId: string): Promise<CustomerLoyalty> {
      // Listing 404 only changes the type of the error to `IGNORED`. The promise still rejects, so
      // a caller has to tell this case by the status code.
      return classifyFailure('GET /partner/users/:userId/loyalty', [404], async () => {
        const response = await this.request('GET', userPath(customerId, '/loyalty'))
        assertSuccessfulPartnerResponse(response)
        return customerLoyalty(response.data)
      })
    }

    fetchLoyaltyStaticConfig(): Promise<LoyaltyStaticConfig> {
      return nameFailure('GET /partner/loyalty/static-config', async () => {
        const response = await this.request('GET', '/partner/loyalty/static-config')
        assertSuccessfulPartnerResponse(response)
        return loyaltyStaticConfig(response.data)
      })
    }

    fetchCustomerRewardHistory(
      customerId: string,
      query: LoyaltyHistoryQuery = {},
    ): Promise<LoyaltyHistoryPage> {
      return nameFailure('GET /partner/users/:userId/loyalty/history', async () => {
        const params = historyQuery(query)
        const response = await this.request('GET', userPath(customerId, '/loyalty/history'), { params })
        assertSuccessfulPartnerResponse(response)
        // The same query shapes the request and the reading of its answer, so both must get it
        // unchanged.
        return loyaltyHistory(response.data, query)
      })
    }

    /**
     * The date is sent just as the caller gives it, so its format is the caller's concern. What is
     * returned comes from the answer and not from the argument.
     */
    setCustomerAnniversary(customerId: string, anniversary: string) {
      return nameFailure('PUT /partner/users/:userId/loyalty/anniversary', async () => {
        const data = { anniversary }
        const response = await this.request('PUT', userPath(customerId, '/loyalty/anniversary'), { data })
        assertSuccessfulPartnerResponse(response)
        return customerAnniversary(response.data)
      })
    }

    /**
     * Works like `setCustomerAnniversary`, with a path, a body field and a normalizer of its own.
     */
    setCustomerBirthday(customerId: string, birthday: string) {
      return nameFailure('PUT /partner/users/:userId/loyalty/birthday', async () => {
        const data = { birthday }
        const response = await this.request('PUT', userPath(customerId, '/loyalty/birthday'), { data })
        assertSuccessfulPartnerResponse(response)
        return customerBirthday(response.data)
      })
    }

    /**
     * Needs only an address and no customer id, which is why it can serve guests. Afterwards
     * `fetchCommunicationPreferences` finds a profile for the address.
     */
    createGuestEmailSubscription(
      email: string,
      source: LoyaltyPreferencesSource,
    ): Promise<CommunicationPreferences> {
      return nameFailure('POST /partner/customers/email', async () => {
        const response = await this.request('POST', '/partner/customers/email', { data: { email, source } })
        assertSuccessfulPartnerResponse(response)
        return communicationPreferences(response.data, email)
      })
    }

    /**
     * Without a country code the number is sent with '1'. Nothing is read from the answer, so an
     * empty one will do.
     */
    createCustomerSmsSubscription(customerId: string, phoneNumber: string, countryCode = '1'): Promise<void> {
      return nameFailure('POST /partner/users/:userId/loyalty/sms', async () => {
        const data = { phoneNumber, countryCode }
        const response = await this.request('POST', userPath(customerId, '/loyalty/sms'), { data })
        assertSuccessfulPartnerResponse(response, false)
      })
    }

    fetchCommunicationPreferences(email: string): Promise<CommunicationPreferences> {
      const name = 'GET /partner/customers/communication-preferences'
      // For 404 and 451 the error has the type `IGNORED`, for other failed requests `HANDLED`; in
      // each case the promise rejects and no default preferences are made up.
      return classifyFailure(name, kNoPreferencesStatuses, async () => {
        const params = { email }
        const response = await this.request('GET', '/partner/customers/communication-preferences', {
          params,
        })
        assertSuccessfulPartnerResponse(response)
        // An answer that lacks one of the flags is refused here, so that a damaged one is not read
        // as a customer who wants no messages.
        return communicationPreferences(response.data, email)
      })
    }

    setCommunicationPreferences(preferences: PreferencesChange): Promise<CommunicationPreferences> {
      return nameFailure('POST /partner/customers/communication-preferences', async () => {
        // Changes made through this method are always sent with the source `NOTIFICATIONS`,
        // whatever screen they come from.
        const data = communicationPreferenceRequest(LoyaltyPreferencesSource.NOTIFICATIONS, preferences)
        const response = await this.request('POST', '/partner/customers/communication-preferences', { data })
        assertSuccessfulPartnerResponse(response)
        return communicationPreferences(response.data, preferences.profile.email)
      })
    }

    /**
     * Has no wrapper: an error status arrives as the client's `HttpError`, and what the check
     * throws is named after the request.
     */
    async applyReward(customerId: string, rewardId: string): Promise<void> {
      const data = { rewardId }
      const response = await this.request('POST', userPath(customerId, '/loyalty/reward'), { data })
      assertSuccessfulPartnerResponse(response, false)
    }

    async applyReferral(customerId: string, referralCode: string, type: string): Promise<void> {
      // The path names no user, so the customer goes into the body as `currentUser`.
      const data = { referralCode, type, currentUser: userIdOf(customerId) }
      const response = await this.request('POST', '/partner/loyalty/referral', { data })
      assertSuccessfulPartnerResponse(response, false)
    }

    /** Never fails: the points for the login come again with the next one. */
    async applyMobileLogin(customerId: string, accessToken: string): Promise<void> {
      // `wrapFailure` is used so that even an error of the check carries the operation's name when
      // it is reported. The `catch` belongs to the awaited promise, so the caller waits for the
      // request but gets undefined whether it succeeds or fails.
      await wrapFailure('/partner/users/userId/loyalty/mobile-login', async () => {
        const data = { accessToken }
        const response = await this.request('POST', userPath(customerId, '/loyalty/mobile-login'), { data })
        assertSuccessfulPartnerResponse(response, false)
      }).catch(reportError)
    }

    applySocialFollow(
      customerId: string,
      socialNetwork: LoyaltySocialNetwork,
      handle: string,
    ): Promise<void> {
      return nameFailure('POST /partner/loyalty/social-follow', async () => {
        // Here too the customer is named in the body, since the path is the same for everyone.
        const data = { userId: userIdOf(customerId), socialNetwork, handle }
        const response = await this.request('POST', '/partner/loyalty/social-follow', { data })
        assertSuccessfulPartnerResponse(response, false)
      })
    }
  }
