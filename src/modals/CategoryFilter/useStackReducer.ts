import { useReducer } from 'react'

type StackAction<T> = { type: 'push'; value: T } | { type: 'pop' }

const reduce = <T>(stack: T[], action: StackAction<T>) =>
  action.type === 'push' ? [...stack, action.value] : stack.slice(0, -1)

/** The top of a stack, absent while it is empty. */
export function useStackReducer<T>() {
  const [stack, dispatch] = useReducer(reduce<T>, [])
  return [stack.at(-1), dispatch] as const
}
