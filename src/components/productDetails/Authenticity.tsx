import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '@/i18n'
import { spacing } from '@/theme/layout'
import { Icon } from '../Icon'
import { ModalComponent } from '../ModalComponent'
import { Text } from '../Text'

/** The badge beside a brand, and what it promises. */
export function Authenticity() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Icon
        icon="authenticity"
        accessibilityLabel={translate('pdp.authenticity')}
        onPress={() => setIsOpen(true)}
        containerStyle={$authenticity.badge}
      />
      <AuthenticityModal visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  )
}

const AuthenticityModal = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <ModalComponent
    visible={visible}
    height={340}
    canDragToDismiss
    withRoundCorners
    topBarTitleTx="pdp.authenticity"
    topBarWithSeparator
    onRequestClose={onClose}
  >
    <View style={$authenticity.content}>
      <Icon icon="authenticity" size={24} />
      <Text secondary center tx="pdp.authenticityDetails" />
    </View>
  </ModalComponent>
)

const $authenticity = StyleSheet.create({
  badge: { marginLeft: spacing.extraSmall },
  content: {
    alignItems: 'center',
    gap: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.large,
  },
})
