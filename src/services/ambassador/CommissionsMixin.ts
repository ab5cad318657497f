import type { Member } from './accessToken'
import { type Base, type Constructor, pathOf } from './Base'
import { assertInfluencerSuccessResponse, wrapFailure } from './failures'
import {
  allTimePoints,
  commissionBalances,
  commissionItem,
  commissions,
  earningsPage,
  paymentItem,
} from './normalizers'

export const CommissionsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    fetchCommissions(member: Member) {
      return wrapFailure('/commissions/:customerId', async () => {
        const response = await this.request('GET', pathOf('commissions', member), member)
        assertInfluencerSuccessResponse(response)
        return commissions(response.data)
      })
    }

    fetchRewardPoints(member: Member) {
      return wrapFailure('/brand-ambassadors/:customerId/commissions', async () => {
        const path = pathOf('brand-ambassadors', member, 'commissions')
        return allTimePoints((await this.request('GET', path, member)).data)
      })
    }

    fetchBalances(member: Member) {
      return wrapFailure('/commissions/:customerId/balances', async () => {
        const path = pathOf('commissions', member, 'balances')
        return commissionBalances((await this.request('GET', path, member)).data)
      })
    }

    /** Pages count from 1. Nothing for an answer without a body. */
    fetchTransactions(member: Member, page: number, pagesize: number) {
      return wrapFailure('/commissions/:customerId/transactions', async () => {
        const path = pathOf('commissions', member, 'transactions')
        const { data } = await this.request('GET', path, member, { params: { page, pagesize } })
        return data ? earningsPage(data, commissionItem) : undefined
      })
    }

    /** Paged like the transactions. */
    fetchPayments(member: Member, page: number, pagesize: number) {
      return wrapFailure('/commissions/:customerId/transactions/payments', async () => {
        const path = pathOf('commissions', member, 'transactions', 'payments')
        const { data } = await this.request('GET', path, member, { params: { page, pagesize } })
        return data ? earningsPage(data, paymentItem) : undefined
      })
    }
  }
