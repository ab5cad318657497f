import { Fragment, type ReactNode } from 'react'

/** Draws entries that have no ids and never change places. */
export const renderInOrder = <T,>(entries: readonly T[], render: (entry: T, index: number) => ReactNode) =>
  entries.map((entry, index) => <Fragment key={index}>{render(entry, index)}</Fragment>)
