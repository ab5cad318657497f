import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { useComeBackEvent } from '@/utils/hooks'
import { datoQueryClient, refetchFailedContent } from './client'

/** Lets the screens below ask the CMS. */
export function DatoClientProvider({ children }: { children?: ReactNode }) {
  useComeBackEvent(refetchFailedContent)
  return <QueryClientProvider client={datoQueryClient}>{children}</QueryClientProvider>
}
