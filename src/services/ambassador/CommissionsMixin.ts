import { type Base, type Constructor, pathOf } from './Base'
import { assertInfluencerSuccessResponse, wrapFailure } from './failures'
import {
  commissionBalances,
  commissionItem,
  commissions,
  earningsPage,
  paymentItem,
  rewardPoints,
} from './normalizers'

export const CommissionsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    fetchCommissions(customerId: string, token: string) {
      return wrapFailure('/commissions/:customerId', async () => {
        const response = await this.request('GET', pathOf('commissions', customerId), token)
        assertInfluencerSuccessResponse(response)
        return commissions(response.data)
      })
    }

    fetchRewardPoints(customerId: string, token: string) {
      return wrapFailure('/brand-ambassadors/:customerId/commissions', async () => {
        const path = pathOf('brand-ambassadors', customerId, 'commissions')
        return rewardPoints((await this.request('GET', path, token)).data)
      })
    }

    fetchBalances(customerId: string, token: string) {
      return wrapFailure('/commissions/:customerId/balances', async () => {
        const path = pathOf('commissions', customerId, 'balances')
        return commissionBalances((await this.request('GET', path, token)).data)
      })
    }

    /** Pages count from 1. Nothing for an answer without a body. */
    fetchTransactions(customerId: string, token: string, page: number, pagesize: number) {
      return wrapFailure('/commissions/:customerId/transactions', async () => {
        const path = pathOf('commissions', customerId, 'transactions')
        const { data } = await this.request('GET', path, token, { params: { page, pagesize } })
        return data ? earningsPage(data, commissionItem) : undefined
      })
    }

    /** Paged like the transactions. */
    fetchPayments(customerId: string, token: string, page: number, pagesize: number) {
      return wrapFailure('/commissions/:customerId/transactions/payments', async () => {
        const path = pathOf('commissions', customerId, 'transactions', 'payments')
        const { data } = await this.request('GET', path, token, { params: { page, pagesize } })
        return data ? earningsPage(data, paymentItem) : undefined
      })
    }
  }
