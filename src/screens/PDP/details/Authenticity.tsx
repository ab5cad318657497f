import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { ModalComponent } from '@/components/ModalComponent'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { spacing } from '@/theme/layout'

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
