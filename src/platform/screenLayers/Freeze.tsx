import { type ReactNode, Suspense, use } from 'react'

type Props = { freeze: boolean; children: ReactNode }

const kNever = new Promise<never>(() => undefined)

function Content({ freeze, children }: Props) {
  if (freeze) use(kNever)
  return children
}

/**
 * While it freezes, its children are out of view, keep their state and are not drawn again. It stands in the place of the
 * package react-freeze, which keeps React 19 drawing for ever once two of its boundaries freeze shortly after each other.
 */
export const Freeze = ({ freeze, children }: Props) => (
  <Suspense>
    <Content freeze={freeze}>{children}</Content>
  </Suspense>
)
