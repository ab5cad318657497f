import { addressOpener } from '../addressOpener'
import { type MailComposer, mailAddress } from './types'

export const mail: MailComposer = { compose: (message) => addressOpener.open(mailAddress(message)) }
