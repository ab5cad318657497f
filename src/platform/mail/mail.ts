import * as Composer from 'expo-mail-composer'
import { Platform } from 'react-native'
import { addressOpener } from '../addressOpener'
import { type MailComposer, mailAddress } from './types'

export const mail: MailComposer = {
  async compose(message) {
    if (Platform.OS !== 'ios') return addressOpener.open(mailAddress(message))
    await Composer.composeAsync({ recipients: [message.to], subject: message.subject })
  },
}
