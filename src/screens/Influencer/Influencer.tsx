import { Placeholder } from '@/components/Placeholder'
import { makeScreen } from '@/navigation'

export const Influencer = makeScreen(Placeholder)
