import { Placeholder } from '@/components/Placeholder'
import { makeScreen } from '@/navigation'

export const ShoppingPreferences = makeScreen(Placeholder)
