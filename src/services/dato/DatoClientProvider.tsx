import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { datoQueryClient } from './client'

/** Lets the screens below ask the CMS. */
export function DatoClientProvider({ children }: { children?: ReactNode }) {
  return <QueryClientProvider client={datoQueryClient}>{children}</QueryClientProvider>
}
