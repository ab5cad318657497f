import { useRef } from 'react'
import type { CartRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { useReading } from '@/utils/results'
import { selectCart } from '../selectors'
import { useAppSelector, useAppStore } from '../store'

type Visit<Result, Argument> = (cart?: CartRecord, argument?: Argument) => Promise<Result>
type PageVisits<Result, Argument> = [
  result: Result | undefined,
  loading: boolean,
  run: (argument?: Argument) => Promise<void>,
]

const areSame = (one: unknown[], other: unknown[]) =>
  one.length === other.length && one.every((item, index) => Object.is(item, other[index]))

/**
 * Visits a page of the shop and keeps what is recommended there. A visit that differs from the running one, by
 * the cart, the argument or `dependencies`, takes its place; the same one is not made twice. It never fails:
 * the result before stays.
 */
export function useNostoPageCallback<Result, Argument = undefined>(
  visit: Visit<Result, Argument>,
  dependencies: unknown[],
): PageVisits<Result, Argument> {
  const store = useAppStore()
  const cart = useAppSelector(selectCart)
  const [{ value, loading }, read] = useReading<Result>()
  const running = useRef<unknown[]>(undefined)

  const run = async (argument?: Argument) => {
    const request = [cart, argument, ...dependencies]
    if (running.current && areSame(running.current, request)) return
    running.current = request
    await read(() => visit(selectCart(store.getState()), argument)).catch(reportError)
    if (running.current === request) running.current = undefined
  }
  return [value, loading, run]
}
