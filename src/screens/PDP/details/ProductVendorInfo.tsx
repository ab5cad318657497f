import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { ModalComponent } from '@/components/ModalComponent'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { partnerDataSource } from '@/services/partner'
import type { ReturnsShop } from '@/services/partner/normalizers/returns'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { reportError } from '@/utils/errors'

/** Asks where a seller ships from, and shows the answer. Without one the page stays as it is. */
export function ProductVendorInfo({ vendorId }: { vendorId: string }) {
  const [vendorInfo, setVendorInfo] = useState<ReturnsShop>()
  const [isOpen, setIsOpen] = useState(false)
  const [isLoading, setIsLoading] = useState(false)

  const load = async () => {
    setIsLoading(true)
    try {
      setVendorInfo(await partnerDataSource.fetchReturnsShop(vendorId))
      setIsOpen(true)
    } catch (error) {
      reportError(error)
    }
    setIsLoading(false)
  }
  return (
    <>
      <Icon
        icon="info"
        size={16}
        style={$vendorInfo.icon}
        accessibilityLabel={translate('a11y.ui.viewMoreInfo', { topic: vendorId })}
        // The store's name and the badge above are buttons too.
        hitSlop={{ left: 2, right: 26, bottom: 28 }}
        onPress={() => {
          if (!isLoading) load()
        }}
      />
      {vendorInfo && (
        <VendorInfoModal visible={isOpen} onClose={() => setIsOpen(false)} vendorInfo={vendorInfo} />
      )}
    </>
  )
}

type ModalProps = { visible: boolean; onClose: () => void; vendorInfo: ReturnsShop }

function VendorInfoModal({ visible, onClose, vendorInfo: { name, addresses, email } }: ModalProps) {
  const [address] = addresses
  const place = [address?.city, address?.provinceCode].filter(Boolean).join(', ')
  const contact = [place, email].filter(Boolean).join(' - ')
  return (
    <ModalComponent visible={visible} height={200} canDragToDismiss withRoundCorners onRequestClose={onClose}>
      <View style={$vendorInfo.content}>
        <Text center tx="pdp.shipsFrom" txOptions={{ seller: [name, contact].filter(Boolean).join(': ') }} />
      </View>
    </ModalComponent>
  )
}

const $vendorInfo = StyleSheet.create({
  icon: { tintColor: colors.iconSecondary },
  content: { flex: 1, justifyContent: 'center', paddingHorizontal: spacing.medium },
})
