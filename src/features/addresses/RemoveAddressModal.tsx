import { ScrollView } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { ModalComponent } from '@/components/ModalComponent'
import { Text } from '@/components/Text'
import { $removeAddress } from './styles'

type Props = { visible: boolean; onClose: () => void; onDelete: () => Promise<unknown> }

export const RemoveAddressModal = ({ visible, onClose, onDelete }: Props) => (
  <ModalComponent visible={visible} height={249} withRoundCorners onRequestClose={onClose}>
    <ScrollView contentContainerStyle={$removeAddress.content}>
      <Text center tx="addressBook.deleteAddressLabel" style={$removeAddress.question} />
      <Button
        tx="addressBook.btnDelete"
        enableLoading
        onPress={() => onDelete().then(() => onClose())}
        style={$removeAddress.remove}
        pressedStyle={$removeAddress.remove}
      />
      <Button type={ButtonType.secondary} tx="addressBook.btnCancel" onPress={onClose} />
    </ScrollView>
  </ModalComponent>
)
