import { Placeholder } from '@/components/Placeholder'
import { makeScreen } from '@/navigation'

export const ManagePassword = makeScreen(Placeholder)
