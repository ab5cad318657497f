import { createContext } from 'react'

/** The room that the keyboard takes, for forms to leave at their end; nothing outside a `KeyAvoidingView`. */
export const KeyAvoidingViewContext = createContext<{ paddingBottom?: number }>({})
