import { Placeholder } from '@/components/Placeholder'
import { makeModal } from '@/navigation'

export const AddAnniversaryModal = makeModal(Placeholder)
