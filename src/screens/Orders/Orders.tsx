import { Placeholder } from '@/components/Placeholder'
import { makeScreen } from '@/navigation'

export const Orders = makeScreen(Placeholder)
