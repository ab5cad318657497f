import { useId, useRef } from 'react'
import type { CartRecord } from '@/types'
import { useRecord } from '@/utils/results'
import { selectCart } from '../selectors'
import { useAppSelector, useAppStore } from '../store'

type Visit<Result> = (cart?: CartRecord) => Promise<Result>
type PageVisits<Result> = [result: Result | undefined, loading: boolean, run: () => Promise<void>]

const areSame = (one: unknown[], other: unknown[]) =>
  one.length === other.length && one.every((item, index) => Object.is(item, other[index]))

/**
 * Visits a page of the shop and keeps what is recommended there, for as long as `dependencies` name the same page. A
 * visit that differs from the running one, by the cart or by `dependencies`, takes its place; the same one is not made
 * twice. It never fails: the result before stays. Without `visit` there is nothing to see.
 */
export function useNostoPageCallback<Result>(
  visit: Visit<Result> | undefined,
  dependencies: unknown[],
): PageVisits<Result> {
  const store = useAppStore()
  const cart = useAppSelector(selectCart)
  // Whoever shows a page visits it, with the cart of that moment: nobody shares the answer.
  const [{ value, loading }, reload] = useRecord(
    ['page visit', useId(), ...dependencies],
    visit && (() => visit(selectCart(store.getState()))),
    { isOnDemand: true },
  )
  const running = useRef<unknown[]>(undefined)

  const run = async () => {
    const request = [cart, ...dependencies]
    if (running.current && areSame(running.current, request)) return
    running.current = request
    await reload()
    if (running.current === request) running.current = undefined
  }
  return [value, loading, run]
}
