import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { datoQueryClient } from './client'

/** Lets the screens below ask the CMS. */
export const DatoClientProvider = ({ children }: { children?: ReactNode }) => (
  <QueryClientProvider client={datoQueryClient}>{children}</QueryClientProvider>
)
